#pragma once
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>

// What game code throws when it can't go on: an empty reference, a missing row, an index out of range.
// The engine catches at every call it makes, logs it with its place, and the frame goes on.
struct Failure : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// The lines of code that led to the last throw on this thread, innermost first, one "file:line function" a line.
std::string placeOfLastThrow();

// Logs the exception that is being handled, with `doing` in front and the place of its throw.
void logCurrentException(std::string_view doing);

// Runs `call` as the engine runs every callback: a failure costs this call alone. True when it went through. `doing`
// may also be a function, which puts it into words only when it fails: for what is called thousands of times.
template <class Doing, class Call>
bool guarded(const Doing& doing, Call&& call) {
  try {
    call();
    return true;
  } catch (...) {
    if constexpr (std::is_invocable_v<const Doing&>)
      logCurrentException(doing());
    else
      logCurrentException(doing);
    return false;
  }
}
