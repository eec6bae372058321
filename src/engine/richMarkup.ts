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

const TAG = /^<(\/?)\s*([a-z]+)(?=[\s=/>])([^<>]*)>$/i;
const COLOR = /#[0-9a-f]{6}/i;
/** No dots and no marks of addresses: a name never leads out of the pictures' folder. */
const IMAGE_NAME = /^[\w-]+(\/[\w-]+)*$/;
const IMAGE_SIZE = 32;
const LARGEST_IMAGE = 128;
const WIDEST_OUTLINE = 6;

/** What each opening tag changes in the look around it. */
const OPENING: Record<
	string,
	(attributes: string, look: RunLook) => Partial<RunLook>
> = {
	color: (attributes, look) => ({
		color: COLOR.exec(attributes)?.[0] ?? look.color,
	}),
	outline: (attributes) => ({
		outlineColor: COLOR.exec(attributes)?.[0] ?? "#000000",
		outline: measure(attributes, "width", WIDEST_OUTLINE) ?? 1,
	}),
	u: () => ({ underline: true }),
	on: (attributes) => ({
		click: attribute(attributes, "click"),
		param: attribute(attributes, "param"),
	}),
};

/** Cuts a marked-up text into runs. Stray and unknown tags are left out. */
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
		const opening = Object.hasOwn(OPENING, name) && OPENING[name];
		if (closing && opening) {
			const at = open.findLastIndex((o) => o.name === name);
			// Texts of the game hold closing tags too many; they mean nothing.
			if (at >= 0) look = open.splice(at)[0]?.before ?? look;
		} else if (opening) {
			open.push({ name, before: look });
			look = { ...look, ...opening(attributes, look) };
		} else if (name === "br") say("\n");
		else if (name === "img") runs.push(...image(attributes, look));
		else if (!name) say(part);
	}
	return runs;
}

/** The picture, unless its name is none. */
function image(attributes: string, look: RunLook): Run[] {
	const name = attribute(attributes, "src") ?? "";
	if (!IMAGE_NAME.test(name)) return [];
	const size = (side: string) =>
		measure(attributes, side, LARGEST_IMAGE) || IMAGE_SIZE;
	return [{ look, image: name, width: size("width"), height: size("height") }];
}

/** A whole number from 0 to `most`; nothing when the attribute holds none. */
function measure(
	attributes: string,
	name: string,
	most: number,
): number | undefined {
	const value = Number(attribute(attributes, name));
	return value >= 0 ? Math.min(most, Math.round(value)) : undefined;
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
