#include "login/identity/Answers.h"

#include "engine/services/Identity.h"

void login::tellFailure(const Answer& answer, const char* what) {
  if (answer.outcome == Answer::Cancelled) Log::error("{} was canceled.", what);
  if (answer.outcome == Answer::Failed) Log::error("{} encountered an error: {}", what, answer.text);
}

bool login::signedIn(const Answer& answer, const char* how) {
  tellFailure(answer, how);
  if (answer.outcome != Answer::Done) return false;
  if (const auto user = Services::get<Identity>().user())
    Log::log("User signed in successfully: {} ({})", user->name, user->id);
  return true;
}
