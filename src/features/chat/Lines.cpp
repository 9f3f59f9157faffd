#include "features/chat/Lines.h"

#include "core/ServerTime.h"
#include "core/Texts.h"
#include "features/chat/MiniChattingUIContainer.h"
#include "features/chat/Tabs.h"
#include "features/chat/UICon_Chat.h"
#include "features/chat/older/ChattingUIContainer.h"
#include "ui/badges/SocialBadges.h"
#include "ui/framework/OlderWindows.h"

State<std::map<int, Data_Chat>> UIManager::dic_ChatData = fresh;
State<std::vector<int>> UIManager::list_ChatID = fresh;

namespace {
State<int> Data_Chat_KeyNum = starts(std::numeric_limits<int>::min(), Life::Run);

struct Channel {
  const char* color;
  int label = 0;  // 0: none
};
constexpr Channel channels[] = {{"#FFFFFF", 1}, {"#d2b63a", 6}, {"#DBDBDB", 5}, {"#0BC904", 2}, {"#8D43F6"},
                                {"#1065FF", 3}, {"#FF73EE", 4}, {"#c0c0c0"},    {"#FFFF24"},    {"#FFFF24", 1},
                                {"#c0c0c0"},    {"#DBDBDB"},    {"#DBDBDB"},    {"#DBDBDB"},    {"#FF3434"}};
const Channel& of(enum_ChatType channel) {
  const size_t number = size_t(channel);
  return channels[number < std::size(channels) ? number : size_t(enum_ChatType::Alarm)];
}

void dropOldest(enum_ChatType channel) {
  const auto same = [channel](const auto& row) { return row.second.iType == channel; };
  auto& all = UIManager::dic_ChatData;
  if (size_t(std::count_if(all.begin(), all.end(), same)) > chat::LimitChatData)
    all.erase(std::find_if(all.begin(), all.end(), same));
}
}  // namespace

std::string chat::GetChatColor(enum_ChatType channel) { return of(channel).color; }
std::string chat::GetChatType(enum_ChatType channel) {
  if (of(channel).label == 0) return {};
  return tr("UI.CHAT.BASIC.COLOR") + of(channel).color +
         tr(fmt::format("UI.CHAT.END.COLOR.VALUE.{}", of(channel).label));
}

std::string UIManager::GetBaseSystemChatName(enum_SystemChatType type) {
  switch (type) {
    case enum_SystemChatType::System: return tr("SYSTEM.CHAT_SYSTEM");
    case enum_SystemChatType::Unknown_Users_ItemBroadCast: return tr("SYSTEM.UNKNOWN");
    case enum_SystemChatType::ToolTip: return tr("UI.MAIN.ICON.HELP");
    case enum_SystemChatType::Notice_ManageMent: return tr("SYSTEM.GAME.NOTICE");
    default: return tr("UI.Setting.Notice.Title");
  }
}

void UIManager::AddChatData(Data_Chat line) {
  const enum_ChatType channel = line.iType;
  line.strTime = GameMain::GetTime();
  const int key = Data_Chat_KeyNum++;
  dic_ChatData.emplace(key, std::move(line));
  dropOldest(channel);
  SetShowChatData(false);
  if (auto* strip = BaseScreenUI::panel<MiniChattingUIContainer>(); strip && chat::shows(channel)) strip->AddChat();
  if (auto* window = shown<UICon_Chat>()) window->AddChatList();
  if (auto* window = older::shown<ChattingUIContainer>()) window->ChatProcess(key);
  BadgeManager_New::Update_Chat(true, int(channel));
}

void UIManager::SetShowChatData(bool bChangeFilter) {
  list_ChatID.clear();
  for (auto line = dic_ChatData.rbegin(); line != dic_ChatData.rend() && list_ChatID.size() < chat::LimitChatData;
       ++line)
    if (chat::shows(line->second.iType)) list_ChatID.push_back(line->first);
  if (auto* strip = BaseScreenUI::panel<MiniChattingUIContainer>(); strip && bChangeFilter) strip->OnShowTypeChange();
}
