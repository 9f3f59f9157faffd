#include "core/components/SpeechBubble.h"

#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"

void SpeechBubble::Show(const std::string& newtext) {
  constexpr size_t firstLine = 25;
  ftimeElapsed = 0;
  speech = u16len(newtext) > firstLine ? u16insert(newtext, firstLine, "\n") : newtext;
  object().setSize({speech.preferredWidth() + 12, speech.preferredHeight() + 6});
  fade(1);
  if (SceneObject* const plate = object().parent()) plate->setLastSibling();  // over the names of others
  show();
}

void SpeechBubble::Hide() {
  speech = "";
  hide();
}

void SpeechBubble::onFrame() {
  const float over = ftimeElapsed - ftime;
  if (over >= gtime) return Hide();
  fade(1 - over / gtime);
  ftimeElapsed += Clock::frameTime();
}

void SpeechBubble::fade(float alpha) const { object().need<Control>().groupAlpha = clamp01(alpha) * clear; }
