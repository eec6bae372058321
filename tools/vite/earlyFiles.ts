import type { HtmlTagDescriptor, Plugin, ResolvedConfig, Rolldown } from "vite";
import { firstFrames } from "../../src/core/look/frames.ts";

/** Scripts without which there is no first screen. The game asks for them one after the other. */
const SCRIPTS =
	/\/browserAll\.mjs$|\/prefabs\/(scene\/main|modules\/(loading\/LoadingUI|login\/LoginAgreementUI))\.tsx$/;

/** What the first screen shows, in the look's sharpness of the device. */
const PICTURES = [
	"ui/login/scene",
	"ui/login/signin_logo",
	...firstFrames.map(({ path }) => path),
];

/** Has the page load what the first screen needs beside the game's own script, and not after it. */
export function earlyFiles(): Plugin {
	let config: ResolvedConfig;
	return {
		name: "early-files",
		apply: "build",
		configResolved(resolved) {
			config = resolved;
		},
		transformIndexHtml: {
			order: "post",
			handler: (_, { bundle = {} }) => {
				const { base, env } = config;
				const resources = env.VITE_RESOURCES || `${base}res/`;
				return [
					...scriptsOf(bundle).map((file) => preload(base + file)),
					...tablesOf(env.MAVO_LANG).map((file) => preload(resources + file)),
					...PICTURES.flatMap((file) => [
						preload(`${resources}${file}.png`, "(max-resolution: 1dppx)"),
						preload(`${resources}${file}@2x.png`, "(min-resolution: 1.01dppx)"),
					]),
				];
			},
		},
	};
}

/** With all that they import, but for the entry, which the page has already. */
function scriptsOf(bundle: Rolldown.OutputBundle): string[] {
	const files = new Set<string>();
	const add = (name: string) => {
		const chunk = bundle[name];
		if (chunk?.type !== "chunk" || chunk.isEntry || files.has(name)) return;
		files.add(name);
		for (const file of chunk.imports) add(file);
	};
	for (const [name, chunk] of Object.entries(bundle))
		if (chunk.type === "chunk" && SCRIPTS.test(chunk.facadeModuleId ?? ""))
			add(name);
	return [...files];
}

const tablesOf = (edition = "cn") => [
	"font/fzysh.json",
	...(edition === "cn" ? ["font/title.json"] : []),
	`static_data/${edition}/PreLoaded.json`,
];

/** On which screens the file is needed, `media` tells. */
function preload(href: string, media?: string): HtmlTagDescriptor {
	const kind = href.endsWith(".js")
		? { rel: "modulepreload" }
		: { rel: "preload", as: "fetch" };
	return {
		tag: "link",
		attrs: { ...kind, href, crossorigin: true, ...(media && { media }) },
		injectTo: "head",
	};
}
