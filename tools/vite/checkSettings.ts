import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { Plugin } from "vite";

interface Rule {
	/** Variables of which one must be set; without any, `missing` tells what happens to players. */
	readonly names: readonly string[];
	readonly missing?: string;
	/** What a value looks like, and how to say so. */
	readonly form?: RegExp;
	readonly told?: string;
}

const KEY = { form: /^[ -~]{32}$/, told: "must have 32 ASCII characters" };
/** A host's name alone would be taken for a folder beside the page. */
const FOLDER = {
	form: /^(?![\w-]+\.).*\/$/,
	told: 'must name its host with "https://", and end in "/"',
};
const SITE = {
	form: /^(?![\w-]+\.).*[^/]$/,
	told: 'must name its host with "https://", and not end in "/"',
};
const HOST = { form: /^[^/:]+$/, told: "must be the name of a host alone" };

/** What a page in a browser can't do without, and what a value must look like. */
const rules: readonly Rule[] = [
	{
		names: ["VITE_PAGE_PARAMS", "VITE_LAUNCH_KEY"],
		missing:
			'whoever opens the page reads "非法登陆". "platform=pc" lets players log in',
	},
	{
		names: ["VITE_SESSION_KEY"],
		missing: "game servers can't read the log-in, and refuse it",
		...KEY,
	},
	{
		names: ["VITE_LOGIN_SALT"],
		missing: "game servers refuse every log-in",
	},
	{
		names: ["VITE_OPERATOR_SITE"],
		missing: "nobody can log in or sees a server",
		...SITE,
	},
	{
		names: ["VITE_OPERATOR_APP_KEY"],
		missing: "the account service refuses every request",
	},
	{
		names: ["VITE_MAKER_SITE"],
		missing: "the user agreement and the privacy policy can't be read",
		...SITE,
	},
	{
		names: ["VITE_MAKER_FEEDBACK"],
		missing: "what players write to customer service gets lost",
		...SITE,
	},
	{
		names: ["VITE_SECURE_SOCKET", "VITE_PUBLISHER_SECURE_SOCKET"],
		missing: "nobody can play on a page that comes by https",
	},
	{
		names: ["VITE_MAKER_REPORTS", "VITE_PUBLISHER_REPORTS"],
		missing: "no battle can be watched on a page that comes by https",
	},
	{
		names: ["VITE_PAGE_PARAMS"],
		form: /\bplatform=pc(&|$)/,
		told: 'must hold "platform=pc"',
	},
	{ names: ["VITE_LAUNCH_KEY"], ...KEY },
	{ names: ["VITE_RESOURCES"], ...FOLDER },
	{ names: ["VITE_MAKER_RESOURCES"], ...FOLDER },
	{ names: ["VITE_PUBLISHER_RESOURCES"], ...FOLDER },
	{ names: ["VITE_MAKER_REPORTS"], ...SITE },
	{ names: ["VITE_PUBLISHER_REPORTS"], ...SITE },
	{ names: ["VITE_SECURE_SOCKET"], ...HOST },
	{ names: ["VITE_PUBLISHER_SECURE_SOCKET"], ...HOST },
	{ names: ["MAVO_LANG"], form: /^(cn|tw)$/, told: 'must be "cn" or "tw"' },
];

type Environment = Readonly<Record<string, string | undefined>>;

/** What players would run into, and what can't be right. */
export function faultsOf(env: Environment): {
	readonly warnings: readonly string[];
	readonly errors: readonly string[];
} {
	const warnings = rules
		.filter((rule) => rule.missing && !rule.names.some((name) => env[name]))
		.map((rule) => `${rule.names[0]} is missing: ${rule.missing}.`);
	if (env.VITE_FIRST_ACCOUNT)
		warnings.push(
			"VITE_FIRST_ACCOUNT is set: all new players share that one account.",
		);
	const errors = rules.flatMap(({ names, form, told }) =>
		names
			.filter((name) => env[name] && form && !form.test(env[name]))
			.map((name) => `${name} ${told}.`),
	);
	return { warnings, errors };
}

/** A misspelt name is passed over in silence. */
export function unknownNames(env: Environment): string[] {
	const settings = readFileSync("src/config/settings.ts", "utf8");
	return Object.keys(env)
		.filter((name) => /^(VITE|MAVO)_/.test(name))
		.filter((name) => !new RegExp(`\\b${name}\\b`).test(settings))
		.map((name) => `${name} is no setting of the client.`);
}

/** Vite reads a value in a file only up to a "#", and takes "$name" for another variable. */
export function cutValues(file: string): string[] {
	const lines = file.matchAll(/^\s*((?:VITE|MAVO)_\w+)\s*=\s*(.*?)\s*$/gm);
	return [...lines]
		.filter(([, , value = ""]) => {
			const isQuoted = /^(["'`]).*\1$/.test(value);
			return /(^|[^\\])\$[\w{]/.test(value) || (!isQuoted && /\S#/.test(value));
		})
		.map(
			([, name]) =>
				`${name} loses a part of its value: write '…' around it, and \\$ for $.`,
		);
}

/** Tells whoever builds the client for players what its settings lack. A wrong one ends the build. */
export const checkSettings = (): Plugin => ({
	name: "check-settings",
	apply: (_, { command, mode }) =>
		command === "build" && mode !== "development",
	configResolved({ env, envDir, mode, logger }) {
		const { warnings, errors } = faultsOf(env);
		const files = ["", ".local", `.${mode}`, `.${mode}.local`]
			.map((end) => join(envDir || "", `.env${end}`))
			.filter((file) => envDir && existsSync(file));
		const cut = files.flatMap((file) => cutValues(readFileSync(file, "utf8")));
		for (const warning of [...cut, ...unknownNames(env), ...warnings])
			logger.warn(warning);
		if (errors.length) throw new Error(errors.join("\n"));
	},
});
