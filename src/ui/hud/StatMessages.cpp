#include "ui/hud/StatMessages.h"

#include "core/GameOption.h"
#include "engine/scene/Tween.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudManage.h"
#include "world/characters/Character.h"
#include "world/effects/SimpleShaker.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/UISoundManager.h"

HUD_PANEL(StatMessage_Management, "StatMessages", 93)

static Ref<Character> body() { return FieldObjectManage::me<Character>(); }

void BaseScreenUI::tellStatChanges(const std::vector<StatMessage_Management::Line>& lines) {
  const Ref<Character> me = body();
  auto* column = panel<StatMessage_Management>();
  if (!me || !column) return;
  enum Type { InColumn = 0, FromCharacter = 1, OverCharacter = 2 };  // any other: all of them
  const int type = GameMain::gameOption._iMessageType;
  const float each = GameMain::gameOption._iMessageTime;
  if (type != FromCharacter && type != OverCharacter) column->AddList(lines);
  if (type != InColumn && type != OverCharacter) {
    std::vector<std::string> texts;
    for (const auto& line : lines) texts.push_back(line.Msg);
    me->shaker->WriteMessage(texts, each);
  }
  if (type == InColumn || type == FromCharacter) return;
  column->cancelCalls("over");
  HudManage::endLines();
  double wait = 0;
  for (const auto& line : lines)
    if (!line.Msg.empty())
      column->callLater("over", wait += each, [text = line.Msg] {
        const Vec3 head = body()->topPos->position();
        HudManage::SetDamage("ETC_EFF_UI_MyDamageReport", text, colors::white, head + Vec3{0, 0.7f, 0});
      });
}

void StatMessage_Management::AddList(const std::vector<Line>& lines) {
  cancelCalls("line");
  for (Widget& label : StatLine) label.hide();
  double wait = 0;
  for (const Line& line : lines) {
    if (line.Msg.empty()) continue;
    wait == 0 ? put(line) : callLater("line", wait, [this, line] { put(line); });
    wait += GameMain::gameOption._iMessageTime;
  }
}

void StatMessage_Management::put(const Line& line) {
  Widget& label = StatLine[next_++ % StatLine.size()];
  label = line.Msg;
  label.object().setLastSibling();
  label.show();
  Tween::stopAll(label.object());
  tween(label.object(), 1, 0, 0.4, [&label](float alpha) { label.alpha(alpha); }).delay(1.2f).then([&label] {
    label.hide();
  });
  PlayStatChangeSound(line.change);
}

void StatMessage_Management::PlayStatChangeSound(int change) {
  if (change != 0 && !UIManager::CheckUIActive(enum_UICon::UICon_EightStone))
    UISoundManager::StartSound(change > 0 ? SoundType::내_스텟오를때 : SoundType::내_스텟내려갈때);
}
