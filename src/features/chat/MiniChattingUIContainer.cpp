#include "features/chat/MiniChattingUIContainer.h"

#include "core/TextColors.h"
#include "engine/draw/TextLayout.h"
#include "features/chat/Lines.h"
#include "ui/framework/UIManager.h"
#include "ui/widgets/Fading.h"

HUD_PANEL(MiniChattingUIContainer, "MiniChattingUIContainer", 95)

void MiniChattingUIContainer::onBuilt() {
  auto& fading = object().need<WaitAndFadeOut_CanvasGroup>();
  fading.fWaitTime = 5;
  fading.fAlphaTime = 0.5f;
  hide();
}
void MiniChattingUIContainer::AddChat() {
  OnShowTypeChange();
  hide();  // the time begins anew
  show();
}
void MiniChattingUIContainer::OnShowTypeChange() {
  const auto& lines = UIManager::list_ChatID;
  float room = ListItem[0].object().parent()->height() + 1;
  for (size_t line = 0; line < ListItem.size(); ++line) {  // the newest stands at the bottom
    ListItem_MiniChat& row = ListItem[ListItem.size() - 1 - line];
    if (line < lines.size()) row.show(UIManager::dic_ChatData.at(lines[line]));
    room -= row.object().height();
    row.setActive(line < lines.size() && (line == 0 || room >= 0));  // no half lines
  }
}
void MiniChattingUIContainer::UIOpen(int screen) { UIManager::UIOpen(enum_UICon(screen)); }

void ListItem_MiniChat::show(const Data_Chat& line) {
  SetVillain(line._IsVillain);
  Text_Chatting.textColor(UIManager::GetColorByHexadecimal(chat::GetChatColor(line.iType)));
  Text_Chatting = fmt::format("{}[{}] {}", chat::GetChatType(line.iType), line.strName, line.strChat);
  Text_Chatting.style().wrap = true;  // a long line is read whole: older ones give way
  const float width = object().parent()->width(), text = width + Text_Chatting.object().placement.size.x;
  const float height = layoutText(Text_Chatting.text(), Text_Chatting.style(), text)->height;
  object().setSize({width, std::clamp(height, 34.0f, object().parent()->height())});  // the longest in smaller letters
}
void ListItem_MiniChat::SetVillain(bool villain) {
  constexpr float mark = 30;
  _VillainMark.shown(villain);
  Placement& text = Text_Chatting.object().placement;
  text.position.x = villain ? mark / 2 : 0;
  text.size.x = villain ? -mark : 0;
}
