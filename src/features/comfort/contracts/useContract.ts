import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { sayFailure } from '#/components/dialog/sayFailure';
import { sensitiveInfoDecrypt } from '#/features/customer/auth/sensitiveInfo';
import { beginComfortSale } from '#/features/session/comfortSale';
import { newestOnly } from '#/shell/newest';
import { useReturn } from '#/shell/useReturn';
import { useSale } from '#/shell/useSale';
import { useSteady } from '#/shell/useSteady';
import { querySceneEnum } from '../enums';
import type { ContractCustomer, ContractDetail } from './contractRecords';
import { queryContractDetail } from './contractService';
import { handleCustomInfo, type PlainCustomer } from './handleCustomInfo';

export const getContract = (contractCode: string) =>
  queryContractDetail({ contractCode, queryScene: querySceneEnum.PROJECT_MANAGER });

/** Says why it can't be had. */
async function decrypt({
  mobileEncrypt,
  nameEncrypt,
  addressEncrypt,
}: ContractCustomer): Promise<PlainCustomer | undefined> {
  const answer = await sensitiveInfoDecrypt({
    customerPhoneEncrypt: mobileEncrypt,
    customerNameEncrypt: nameEncrypt,
    addressEncrypt,
  });
  const { success, data } = answer;
  if (success && data) return { name: data.customerName, mobile: data.customerPhone, address: data.address };
  sayFailure(answer, 'callFailed', 2000);
  return undefined;
}

/**
 * A contract, which is what is sold from as long as its page is on top. Each time that it comes there everything loads
 * again: colleagues order from the same contract, and what was ordered must not be ordered twice.
 */
export function useContract(contractCode: string) {
  const [contract, setContract] = useState<ContractDetail>();
  /** Null: they can't be read. */
  const [customer, setCustomer] = useState<PlainCustomer | null>();
  const [isFailed, setFailed] = useState(false);
  const [requests] = useState(newestOnly);
  const isOnTop = useRef(false);
  const sale = useSale();

  /** Gives the contract as soon as its goods can be ordered in its customer's name. */
  const load = useSteady(async (): Promise<ContractDetail | undefined> => {
    // Whatever is sold above this page isn't sold from this contract.
    if (!isOnTop.current) return undefined;
    const isNewest = requests.begin();
    setFailed(false);
    const answer = await getContract(contractCode);
    if (!isNewest()) return undefined;
    const { success, data } = answer;
    if (!success || !data) {
      setFailed(true);
      sayFailure(answer, 'callFailed', 2000);
      return undefined;
    }
    setContract(data);
    const plain = await decrypt(data.customerInfo ?? {});
    if (!isNewest()) return undefined;
    setCustomer(plain ?? null);
    if (!plain) return undefined;
    const customerInfo = handleCustomInfo(data.customerInfo, plain);
    beginComfortSale({ salesScene: 'contractSales', externalOrderCode: contractCode, customerInfo }, sale);
    return data;
  });

  useFocusEffect(
    useCallback(() => {
      isOnTop.current = true;
      // Whoever was the customer of another contract is none of this one's.
      beginComfortSale({ salesScene: 'contractSales', externalOrderCode: contractCode }, sale);
      void load();
      return () => {
        isOnTop.current = false;
        requests.drop();
      };
    }, [contractCode, load, requests, sale]),
  );
  // An order may go through only after its page was left.
  useReturn((isLate) => {
    if (isLate) void load();
  });

  return { contract, customer, isFailed, load };
}
