/** A text about goods: with their amount and what follows it, or with the end of its colour alone. */
const GOODS = /^(.*?)(?:([*+：])(\d+)(\D*)|(<\/c>)?)$/s;
const AMOUNT = /[*+：]\d/;

export const hasAmount = (text: string): boolean => AMOUNT.test(text);

/** The sum of two toasts about the same goods; empty if they tell of something else. */
export function sumOf(one: string, other: string): string {
	const [first, second] = [partsOf(one), partsOf(other)];
	const isSame = first.name === second.name && first.end === second.end;
	// Of several goods in one text only the last would grow.
	if (!isSame || hasAmount(first.name)) return "";
	const sum = first.amount + second.amount;
	return `${first.name}${first.sign}${sum}${first.end}`;
}

function partsOf(text: string) {
	const [, name = "", sign = "*", amount = 1, rest, end = ""] =
		GOODS.exec(text) ?? [];
	return { name, sign, amount: Number(amount), end: rest ?? end };
}
