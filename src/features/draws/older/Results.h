#pragma once
#include "features/draws/Draws.h"
#include "ui/framework/UICon.h"

namespace older {
// The older screens show what came of a draw, a synthesis or a redraw on windows of their own. False: none of these
// screens is open.
bool showResult(const CardKind& kind, SummonType how, std::span<const int> pieces, std::function<void()> again = {});
}  // namespace older

// It has its own music or none, and rewards that come meanwhile wait until it closes.
class OlderResult : public UICon {
 public:
  static constexpr bool staysOpen = true;
  using UICon::Open;
  bool Open(std::string_view music);  // empty: silence. False: power is being saved
  void Close() override;

 protected:
  void awaitNext();  // the next synthesis: its answer opens this anew, a refusal closes it

 private:
  Routine closeUnanswered();
  RoutineHandle next_;
};
