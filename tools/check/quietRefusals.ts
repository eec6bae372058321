import { readSources } from "./sources";
import { sampleTexts } from "./texts";

/** What tells the player why something didn't happen, or when it will. */
const REFUSAL =
	/方可|后可|无法|不能|不足|还差|失败|稍后|稍候|请先|暂无|尚未|用完|冷却|敬请期待/;

/** Refusals that are told as news, which stand at the screen's edge and wait for each other. */
export function quietRefusals(): string[] {
	const texts = sampleTexts();
	return readSources("src").flatMap(({ path, code }) =>
		[...code.matchAll(/(?<![.\w])toast(?:Gain)?\(([^;]*?)\);?\n/g)].flatMap(
			({ index, 1: content = "" }) => {
				const line = code.slice(0, index).split("\n").length;
				return [...content.matchAll(/"([^"]+)"/g)]
					.map(([, key = ""]) => String(texts[key] ?? key))
					.filter((text) => REFUSAL.test(text))
					.map((text) => `${path}:${line} "${text}": use warn of #utils/ui`);
			},
		),
	);
}
