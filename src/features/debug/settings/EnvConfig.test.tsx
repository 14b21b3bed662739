/*
 * Draws EnvConfig with a single group whose current value is none of its options, then types
 * values and picks an option, watching what reaches onChange and which alerts appear.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Alert } from 'react-native';
import { expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { EnvConfig } from './EnvConfig';

/**
 * One option has an empty value, so "no lane" is a choice too, while "mine" matches neither and
 * must count as typed.
 */
const options = ['', 'feature-1'].map((value) => ({ id: value, value, label: `lane ${value}` }));

it('takes a typed lane, unless no header can carry it', async () => {
  freshApp();
  const said = vi.spyOn(Alert, 'alert').mockReturnValue(undefined);
  const onChange = vi.fn();
  const group = { id: 'lanes', title: 'Lanes', description: '', allowCustomInput: true, options, onChange };
  render(<EnvConfig config={{ currentEnv: 'test', groups: [{ ...group, getCurrent: () => 'mine' }] }} />);
  await screen.findByRole('button', { name: '✏️ 自定义输入 (mine)', pressed: true });
  const field = screen.getByDisplayValue('mine');
  // Blanks trim to nothing and a header can't carry the Chinese text, so both are refused; the
  // last is passed on without its spaces.
  for (const typed of ['  ', '功能一', ' feature-9 ']) {
    fireEvent.change(field, { target: { value: typed } });
    await press('确认');
  }
  expect(onChange.mock.calls).toEqual([['feature-9']]);
  expect(said.mock.calls.map(([title]) => title)).toEqual(['提示', '提示', '成功']);
  await press('lane feature-1');
  expect(onChange).toHaveBeenLastCalledWith('feature-1');
  expect(screen.queryByRole('textbox')).toBeNull();
});
