#pragma once

// EACH(do, a, b, c) is do(a) do(b) do(c), for up to 64 names.
#define EACH_EXPAND(...) EACH_EXPAND1(EACH_EXPAND1(EACH_EXPAND1(EACH_EXPAND1(__VA_ARGS__))))
#define EACH_EXPAND1(...) EACH_EXPAND2(EACH_EXPAND2(EACH_EXPAND2(EACH_EXPAND2(__VA_ARGS__))))
#define EACH_EXPAND2(...) EACH_EXPAND3(EACH_EXPAND3(EACH_EXPAND3(EACH_EXPAND3(__VA_ARGS__))))
#define EACH_EXPAND3(...) __VA_ARGS__
#define EACH_PARENS ()
#define EACH(do, ...) __VA_OPT__(EACH_EXPAND(EACH_NEXT(do, __VA_ARGS__)))
#define EACH_NEXT(do, name, ...) \
  do (name) __VA_OPT__(EACH_AGAIN EACH_PARENS(do, __VA_ARGS__))
#define EACH_AGAIN() EACH_NEXT
