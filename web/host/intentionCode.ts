/** What a large screen of the store shows once a customer has put a list together there. */
export const INTENTION_CODE = JSON.stringify({ scanType: '4', source: '1', content: { intentionId: 'YX20250618001' } });
