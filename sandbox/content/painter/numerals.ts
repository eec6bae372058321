const DIGITS = "零一二三四五六七八九十";

/** A number up to 99 in Chinese characters. */
export function inWords(number: number): string {
	if (number <= 10) return DIGITS[number] ?? "";
	const tens = number < 20 ? "" : DIGITS[Math.floor(number / 10)];
	return `${tens}十${number % 10 ? DIGITS[number % 10] : ""}`;
}
