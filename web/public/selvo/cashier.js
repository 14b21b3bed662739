// Shows the sum and number of the order to pay, and leads on to the paid page with the way that is
// pressed. Without payment data nothing is shown.
askApplication('getPayInfo').then((payInfo) => {
  if (!payInfo) return;
  const { orderNo, payAmount } = payInfo;
  // The amount comes in hundredths: 1990 shows ¥19.90.
  document.getElementById('sum').textContent = `¥${(payAmount / 100).toFixed(2)}`;
  document.getElementById('order').textContent = orderNo;
  const ways = document.getElementById('ways');
  ways.hidden = false;
  for (const button of ways.querySelectorAll('[data-way]')) {
    button.onclick = () => {
      // A second press would ask for the money again.
      ways.inert = true;
      const sale = JSON.stringify({ orderNo, way: button.dataset.way });
      const query = new URLSearchParams({ cashier: ways.dataset.cashier, sale });
      KivWebView.leaveFor(`/gateway/pages/cashierPaid?${query}`);
    };
  }
});
