// All that must hold.
#include "sandbox/evening/Eyes.h"

std::vector<std::unique_ptr<Eye>> openEyes(Evening& evening) {
  std::vector<std::unique_ptr<Eye>> all;
  for (const auto open : {eyes::log,     eyes::waits,   eyes::words,   eyes::legible, eyes::again,   eyes::belongings,
                          eyes::company, eyes::seen,    eyes::once,    eyes::prices,  eyes::buttons, eyes::fronts,
                          eyes::lists,   eyes::beside,  eyes::covered, eyes::choices, eyes::chosen,  eyes::unfolded,
                          eyes::lines,   eyes::unasked, eyes::behind,  eyes::touches, eyes::reach,   eyes::purchases})
    all.push_back(open(evening));
  return all;
}
