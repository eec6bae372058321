export * from "./jsx-runtime";
export { jsx as jsxDEV } from "./jsx-runtime";
