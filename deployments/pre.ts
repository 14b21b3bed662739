import production from '../deployment.json';

/** A build for the pre-release environment, with two gateways to choose from. */
export default {
  ...production,
  env: 'pre',
  gatewayHost: { ...production.gatewayHost, preSecond: '/gateway/second' },
};
