/*
 * Builds the HTML pages that the account services show: legal texts, the pay page and short notes
 * on how a purchase or survey went. Each exported function makes a body and hands it to `page`,
 * which adds the title, the fonts and the common style. Text goes into the markup as it is, so
 * whatever comes from callers must pass through `literal` first.
 */
import { fontFaces } from "#sandbox/content/fonts/fonts";
import {
	bronze,
	cinnabar,
	lacquer,
	text,
} from "#sandbox/content/painter/palette";
import { laws } from "./laws";

const style = `
* { box-sizing: border-box }
body { margin: 0; min-height: 100vh; padding: 40px 16px; color: ${text.body};
	font: 19px/1.8 WenKai, "Kaiti SC", STKaiti, KaiTi, serif;
	background: radial-gradient(ellipse at 50% -20%, #4a2c1f, ${lacquer.ground[1]} 60%) fixed }
main { max-width: 760px; margin: auto; padding: 40px 44px; background: linear-gradient(${lacquer.panel});
	border: 3px solid ${bronze.normal}; outline: 1.5px solid ${cinnabar.line}; outline-offset: -11px }
h1, h2 { font-weight: normal; font-family: Title, WenKai, "Kaiti SC", STKaiti, KaiTi, serif; color: ${text.gilt[1]} }
h1 { margin: 0 0 8px; font-size: 36px; letter-spacing: 4px; text-align: center }
h2 { margin: 28px 0 4px; font-size: 25px }
h2::before { content: "◆"; margin-right: 10px; font-size: 15px; vertical-align: 4px; color: ${cinnabar.fill[0]} }
p { margin: 6px 0 }
.quiet { color: ${text.quiet}; font-size: 17px; text-align: center }
form { display: grid; grid-template-columns: repeat(auto-fill, minmax(190px, 1fr)); gap: 16px; margin: 28px 0 8px }
button { padding: 14px 8px; cursor: pointer; font: inherit; line-height: 1.5; color: #43200d;
	border: 0; border-bottom: 4px solid #6e4e2a; background: linear-gradient(#fdecb6, #e6bd66, #b97c34) }
button:hover, button:focus-visible { filter: brightness(1.1) }
button:active { transform: translateY(3px); filter: brightness(.8) }
button b { display: block; font-size: 25px }
`;

/**
 * `more` follows the common style, so that its rules win over those with the same selector. The
 * title stands both in the head and in the heading; neither it nor the body is escaped here.
 */
function page(title: string, body: string, more = ""): string {
	return `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>${fontFaces("WenKai", "fzysh")}${fontFaces("Title", "title")}${style}${more}</style>
<main><h1>${title}</h1>${body}</main>
</html>`;
}

/** The game shows these pages in a window, which has a frame and the title already. */
const lawStyle = `
html { scrollbar-color: ${bronze.normal} transparent }
body { padding: 0; background: linear-gradient(${lacquer.ground[0]}, ${lacquer.ground[1]}) fixed }
body::after { content: ""; position: fixed; inset: auto 0 0; height: 64px; pointer-events: none;
	background: linear-gradient(transparent, ${lacquer.ground[1]}) }
main { max-width: 960px; padding: 4px 24px 56px; background: none; border: 0; outline: 0 }
@media (max-height: 780px) { h1 { display: none } }
`;

/** The agreement or the privacy policy, by the page's path. */
export function lawPage(path: string): string | undefined {
	// A path without a law gives undefined, which leaves the answer to the caller.
	const law = laws[path];
	if (!law) return undefined;
	// The first entry of a section is its heading and the rest are paragraphs: ["A", "b", "c"]
	// becomes an `h2` with A and two `p` with b and c.
	const sections = law.sections.map(
		([title, ...lines]) =>
			`<h2>${title}</h2>${lines.map((line) => `<p>${line}</p>`).join("")}`,
	);
	return page(law.title, `<p>${law.opening}</p>${sections.join("")}`, lawStyle);
}

export function payPage(
	player: string,
	server: string,
	wares: readonly { name: string; price: number }[],
): string {
	// Only the pressed button sends its value, so a ware of 30 yuan arrives as `yuan=30`. The form
	// names no action and therefore posts to the address of the page itself, with its query.
	// Without wares it has no buttons.
	const offers = wares.map(
		({ name, price }) =>
			`<button name="yuan" value="${price}"><b>${literal(name)}</b>${price}元</button>`,
	);
	return page(
		"充值",
		`${note(`${literal(player)} · ${literal(server)}`)}
<form method="post">${offers.join("")}</form>
${note("这里是试玩世界，不会扣除任何费用。")}`,
	);
}

export const paidPage = (): string =>
	page("支付成功", note("所购之物已送达，请返回游戏查看。"));

export const noGiftPage = (): string =>
	page("无法购买", note("该礼包已售完或已下架，请返回游戏。"));

export const surveyPage = (): string =>
	page("主公有话说", note("这里是试玩世界，不收集答卷，请返回游戏。"));

export const brokenPayPage = (): string =>
	page("无法支付", note("支付链接无效或已过期，请回到游戏重新打开。"));

/**
 * Takes markup, not plain text: `payPage` escapes the names before it joins them here.
 */
const note = (words: string): string => `<p class="quiet">${words}</p>`;

function literal(words: string): string {
	// One pass over the text, so the `&` of a new reference isn't escaped again: `a<b` becomes
	// `a&#60;b`. With both kinds of quotes replaced, the result also fits into a quoted attribute.
	return words.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
}
