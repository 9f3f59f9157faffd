#include "features/events/older/RestoreEventUIContainer.h"

#include "core/Hub.h"
#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "features/itemdetail/older/ItemExplain.h"
#include "net/Handler.h"
#include "net/packets/Events.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"

namespace {
struct Kind {
  int code;
  const char* name;
};
const std::vector<Kind>& kindsOf(RestoreType type, RestoreMainTab tab) {
  static const std::vector<Kind> none, weapons{{4, "검"}, {6, "활"}, {7, "부채"}, {8, "창"}},
      armor{{0, "투구"}, {1, "상의"}, {2, "하의"}, {3, "신발"}, {9, "방패"}},
      jewels{{11, "목걸이"}, {12, "팔찌"}, {13, "반지"}},
      ofShop{{12, "팔찌"}, {13, "반지"},   {60, "허리띠"}, {61, "어깨 보호구"},
             {62, "장갑"}, {63, "노리개"}, {64, "팔토시"}};
  if (type == RestoreType::Cash) return tab == RestoreMainTab::Accessories ? ofShop : none;
  switch (tab) {
    case RestoreMainTab::Weapon: return weapons;
    case RestoreMainTab::Armor: return armor;
    case RestoreMainTab::Accessories: return jewels;
    default: return none;
  }
}

std::string named(const ItemInfo& item) {
  const auto* row = items().find(item.index);
  return row ? items().GetItemHexColorCodes(row->iItem_ItemRank) +
                   items().GetItemName(item.index, false, item.reinforcement, false) + "</color>"
             : "";
}

const std::string* rulesOf(RestoreType type) {
  return TextDataHolder::GetTextData_Define().find(type == RestoreType::Cash ? "RestoreEventExplain2"
                                                                             : "RestoreEventExplain1");
}

State<double> fSearchableTime = fresh;
constexpr const char* pending = "RestoreEventProcess";
}  // namespace

// --- the server

void NetworkMain::RestoreEventProcess(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page,
                                      uint64_t ItemUnique) {
  GameMain::instance->cancelCalls(pending);
  Log::log("CM_RESTORE_EVENT_PROCESS :  / {} / {} / {} / {}", Categorie_1, Categorie_2, Page, ItemUnique);
  request(UILock::RestoreEventProcess, CP_RestoreEvent_Process{.m_iType = type,
                                                               .m_wCategorie_1 = Categorie_1,
                                                               .m_wCategorie_2 = Categorie_2,
                                                               .m_iRequestPageNum = Page,
                                                               .u64ItemUnique = ItemUnique});
}
void NetworkMain::RestoreEventProcess_Wait(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page,
                                           uint64_t ItemUnique) {
  constexpr double pause = 3;
  const double now = Clock::realTime(), wait = fSearchableTime - now;
  fSearchableTime = now + pause;
  const auto send = [=] { RestoreEventProcess(type, Categorie_1, Categorie_2, Page, ItemUnique); };
  if (wait <= 0) return send();
  GameMain::instance->cancelCalls(pending);
  UIManager::UILock_On(UILock::RestoreEventProcess);
  GameMain::instance->callLater(pending, wait, send);
}

namespace {
const net::Reply onList(+[](const SP_RestoreEvent_List& list) {
  if (auto* screen = older::shown<RestoreEventUIContainer>())
    screen->RestoreListResult(list.ItemLiveData, list.m_iCurPage, list.m_iLastPage);
});
const net::Reply onProcess(+[](const SP_RestoreEvent_Process& reply) {
  if (failed(reply.m_iResult) || reply.m_iType != NetworkMain::RestoreItem) return;
  toastGood("복구 아이템이 우편으로 지급되었습니다.");
  if (auto* screen = older::shown<RestoreEventUIContainer>()) screen->Close();
});
}  // namespace

// --- the screen

void ListItem_RestoreEvent::show(const ItemInfo& item) {
  DataKey = int64_t(item.u64ItemUnique);
  _ItemIcon->SetItemIcon(item.index, item.reinforcement, true);
  Text_Name = named(item);
}
void ListItem_RestoreEvent::ClickListItem() { above<RestoreEventUIContainer>(*this).choose(uint64_t(DataKey)); }

void RestoreEventUIContainer::onBuilt() {
  ScrollRect_Restore.fill(
      [this](ListItem_RestoreEvent& row, int i) { row.show(dicRestoreItem.at(dicRestoreItem.keys()[size_t(i)])); });
}
void RestoreEventUIContainer::Open(RestoreType type) {
  RestoreType_ = type;
  Open();
}
void RestoreEventUIContainer::fill() {
  asked_.reset();
  LastPage = 1;
  dicRestoreItem.clear();
  ScrollRect_Restore.count(0);
  Obj_NoneList.hide();  // until the answer says so
  Text_Title = title();
  Button_Guides.shown(rulesOf(RestoreType_));
  for (const size_t tab : {1u, 2u}) Button_Type1_Tab[tab].shown(!cash());
  ClickRestoreMainTab(0);
}

void RestoreEventUIContainer::ClickRestoreMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  choose(0);
  now_ = {.tab = RestoreMainTab(tab)};
  constexpr const char* names[] = {"전체", "무기", "방어구", "장신구"};
  for (size_t i = 0; i < Text_Tab.size(); ++i) Text_Tab[i] = names[i];
  const auto& kinds = kindsOf(RestoreType_, now_.tab);
  InnerTabContainer.shown(!kinds.empty());
  for (size_t i = 0; i < Text_InnerTab.size(); ++i) {
    Button_Type1_InnerTab[i].shown(i < kinds.size());
    if (i < kinds.size()) Text_InnerTab[i] = kinds[i].name;
  }
  if (now_.tab == RestoreMainTab::All) GetRestoreItemList();
}
void RestoreEventUIContainer::ClickRestoreInnerTab(int place) {
  const auto& kinds = kindsOf(RestoreType_, now_.tab);
  if (place < 0 || size_t(place) >= kinds.size()) return;
  choose(0);
  InnerTabContainer.hide();
  Text_Tab[size_t(now_.tab)] = kinds[size_t(place)].name;
  now_ = {now_.tab, kinds[size_t(place)].code, 1};
  GetRestoreItemList();
}
void RestoreEventUIContainer::ClickPage(int by) {
  choose(0);
  const int page = now_.page + by;
  if (page < 1 || page > LastPage) return;
  now_.page = page;
  GetRestoreItemList();
}
void RestoreEventUIContainer::GetRestoreItemList() {
  showPage();
  if (asked_ == now_) return;
  asked_ = now_;
  NetworkMain::RestoreEventProcess_Wait(int(RestoreType_), uint16_t(now_.tab), uint16_t(now_.kind), now_.page, 0);
}
void RestoreEventUIContainer::showPage() {
  Text_Page = fmt::format("{} / {}", now_.page, LastPage);
  usable(Button_Before, now_.page > 1);
  usable(Button_Next, now_.page < LastPage);
}

void RestoreEventUIContainer::RestoreListResult(std::span<const ItemInfo> list, int cur, int last) {
  dicRestoreItem.clear();
  for (const ItemInfo& item : list) {
    const auto* row = items().find(item.index);
    if (item.u64ItemUnique == 0 || !row || row->iItem_EquipType != int(enum_Item_EquipType::Equip)) continue;
    if (GameMain::ownedAnywhere(item.u64ItemUnique))
      NetworkMain::ServerLog("Item Unique duplicates",
                             fmt::format("Item Index - {}, Item Unique - {}, Packet - {}, Position - RestoreList",
                                         item.index, item.u64ItemUnique, SP_RestoreEvent_List::protocolId),
                             LogType::Error);
    if (!dicRestoreItem.contains(item.u64ItemUnique)) dicRestoreItem.add(item.u64ItemUnique, item);
  }
  LastPage = std::max(last, 1);
  now_.page = std::clamp(cur, 1, LastPage);
  if (asked_) asked_->page = now_.page;
  showPage();
  choose(0);
  ScrollRect_Restore.count(dicRestoreItem.size());
  Obj_NoneList.shown(dicRestoreItem.empty());
}

void RestoreEventUIContainer::choose(uint64_t unique) {
  const ItemInfo* item = dicRestoreItem.find(unique);
  uClickedUnique = item ? unique : 0;
  ScrollRect_Restore.choose(item ? std::optional(int64_t(unique)) : std::nullopt);
  Button_Type1_Restore.shown(item);
  Text_Detail_Title = item ? named(*item) : "-";
  Text_Detail_Content =
      item ? older::explainItem(item->index, item->reinforcement) : "아이템을 선택하면 정보를 확인할수 있습니다.";
}

void RestoreEventUIContainer::ClickRestore() {
  if (uClickedUnique == 0) return;
  constexpr int ticket = 17513, shopTicket = 17514;
  const std::string how =
      cash() ? "복구 아이템은 우편으로 지급됩니다.\n선택한 아이템을 복구하시겠습니까?"
             : "아이템은 귀속 아이템으로 복구되며, 우편으로 지급됩니다.\n선택한 아이템을 복구하시겠습니까?";
  ask(*this, Question{.text = Text_Detail_Title.text() + " 복구\n\n" + how, .title = title()},
      [this, unique = uClickedUnique, with = cash() ? shopTicket : ticket] {
        NetworkMain::RestoreEventProcess(NetworkMain::RestoreItem, 0, 0, with, unique);
        Close();
      });
}
void RestoreEventUIContainer::ClickExplain() {
  if (const std::string* const rules = rulesOf(RestoreType_))
    olderDialog<ConfirmManager2>().SetConfirm(0, *rules, {}, "주의사항", "아이템 복구 규칙");
}
