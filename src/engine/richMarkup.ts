/** How a run of rich text looks and what a tap on it does. */
export interface RunLook {
	readonly color: string;
	readonly outline?: number;
	readonly outlineColor?: string;
	readonly underline?: boolean;
	readonly click?: string;
	readonly param?: string;
}

export type Run =
	| { readonly look: RunLook; readonly text: string }
	| {
			readonly look: RunLook;
			readonly image: string;
			readonly width: number;
			readonly height: number;
	  };

const TAG = /^<(\/?)\s*([a-z]+)\b([^<>]*)>$/i;
const IMAGE_SIZE = 32;

/** What each opening tag changes in the look around it. */
const OPENING: Record<
	string,
	(attributes: string, look: RunLook) => Partial<RunLook>
> = {
	color: (attributes, look) => ({
		color: /#[0-9a-f]{6}/i.exec(attributes)?.[0] ?? look.color,
	}),
	outline: (attributes) => ({
		outlineColor: attribute(attributes, "color") ?? "#000000",
		outline: Number(attribute(attributes, "width") ?? 1),
	}),
	u: () => ({ underline: true }),
	on: (attributes) => ({
		click: attribute(attributes, "click"),
		param: attribute(attributes, "param"),
	}),
};

/** Cuts a marked-up text into runs. Stray and unknown tags are shown as they stand. */
export function parseMarkup(source: string, base: RunLook): Run[] {
	const runs: Run[] = [];
	const open: { name: string; before: RunLook }[] = [];
	let look = base;
	const say = (written: string) => {
		const text = plainText(written);
		const last = runs.at(-1);
		if (last && "text" in last && last.look === look)
			runs[runs.length - 1] = { look, text: last.text + text };
		else if (text) runs.push({ look, text });
	};
	for (const part of source.split(/(<[^<>]*>)/)) {
		const [, closing, tag = "", attributes = ""] = TAG.exec(part) ?? [];
		const name = tag.toLowerCase() === "c" ? "color" : tag.toLowerCase();
		const opening = OPENING[name];
		if (closing && opening) {
			const at = open.findLastIndex((o) => o.name === name);
			// Texts of the game hold closing tags too many; they mean nothing.
			if (at >= 0) look = open.splice(at)[0]?.before ?? look;
		} else if (opening) {
			open.push({ name, before: look });
			look = { ...look, ...opening(attributes, look) };
		} else if (name === "br") say("\n");
		else if (name === "img") runs.push(image(attributes, look));
		else say(part);
	}
	return runs;
}

function image(attributes: string, look: RunLook): Run {
	const size = (name: string) =>
		Number(attribute(attributes, name)) || IMAGE_SIZE;
	return {
		look,
		image: attribute(attributes, "src") ?? "",
		width: size("width"),
		height: size("height"),
	};
}

function attribute(attributes: string, name: string): string | undefined {
	const found = new RegExp(
		`\\b${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s/>]+))`,
		"i",
	).exec(attributes);
	return found?.slice(1).find((value) => value !== undefined);
}

/** A text written by people, safe inside marked-up text. */
export const escapeMarkup = (text: string): string =>
	text.replaceAll("&", "&amp;").replaceAll("<", "&lt;");

const plainText = (text: string): string =>
	text.replaceAll("&lt;", "<").replaceAll("&amp;", "&");
