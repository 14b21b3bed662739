// Leads on to the installations page with the login's token as code.
askApplication('getLoginInfo').then(({ token }) =>
  KivWebView.leaveFor(`/gateway/pages/serviceForm/installations?${new URLSearchParams({ code: token })}`),
);
