import type { Plugin } from "vite";
import { traditional } from "../../sandbox/content/traditional.ts";

const CHINESE = /[\u4e00-\u9fff]/;
/** The client's source, and what the sandbox tells in words of its own. */
const TELLS =
	/\/(src|sandbox\/(server|accounts))\/.*\.tsx?($|\?)|\/content\/(people|activities\/.*)\.json/;

/**
 * Windows hold short texts of their own, written in simplified characters. In
 * a client of the traditional-Chinese edition they are converted, as its
 * tables are.
 */
export function traditionalTexts(): Plugin {
	let isTraditional = false;
	return {
		name: "traditional-texts",
		enforce: "pre",
		configResolved({ env }) {
			isTraditional = env.MAVO_LANG === "tw";
		},
		transformIndexHtml: (html) => (isTraditional ? traditional(html) : html),
		transform(code, id) {
			if (!isTraditional || !TELLS.test(id) || !CHINESE.test(code))
				return undefined;
			// One character stands for one, so places in the source stay right.
			return { code: traditional(code), map: null };
		},
	};
}
