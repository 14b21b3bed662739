/** Where the page ends that verifies a risky account, with `status` and `safe_token`. Nothing is there to load. */
export const RISK_CALLBACK = 'http://vexalogin/';
