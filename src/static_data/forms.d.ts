/** The forms of the tables, read out of their types. */
declare module "*?forms" {
	const forms: Readonly<Record<string, import("./convert").Form>>;
	export default forms;
}
