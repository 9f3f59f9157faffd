#include "features/duels/older/KillingBookUIContainer.h"

#include "core/Guild.h"
#include "core/Player.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/duels/Duels.h"
#include "features/duels/PVPBookCon_Record.h"
#include "features/minimap/older/MiniMapContainer.h"
#include "login/TimeStamps.h"
#include "net/packets/Rivals.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"

namespace {
std::string orDash(const std::string& text) { return text.empty() ? "-" : text; }
std::string orDash(uint32_t number) { return number ? grouped(number) : "-"; }  // not every server tells
}  // namespace

// --- a row

void ListItem_KillingBook::SetListItem(const KillingBookData& data) {
  static constexpr const char* jobs[] = {
      "",          "Icon_sword_attack_01", "Icon_archer_attack_01", "Icon_sorcerer_attack_01", "Icon_monk_attack_01",
      "Job_Doctor"};
  DataKey = data.key();
  Text_Time = dayAndMinute(data.uPKTime);
  Text_Result = tr(data.bIsCanKill ? "UI.KILLINGBOOK.DEATH" : "UI.KILLINGBOOK.KILL");
  Image_Result.sprite(data.bIsCanKill ? "Icon_Dead" : "Icon_Kill");
  Text_Name = data.strName;
  if (data.iKillerJob > 0 && size_t(data.iKillerJob) < std::size(jobs)) Image_Job.sprite(jobs[data.iKillerJob]);
  duels::showGuild(data, Text_Munpa, Image_Munpa, Image_MunpaBg, "-");
}
void ListItem_KillingBook::ClickListItem() { above<KillingBookUIContainer>(*this).Set_Image_Selected(DataKey); }

// --- the book

void KillingBookUIContainer::onBuilt() {
  ListItem_KillingBook.fill([this](::ListItem_KillingBook& row, int i) {
    row.SetListItem(dic_KillingBookData.at(dic_KillingBookData.keys().at(size_t(i))));
  });
}
void KillingBookUIContainer::fill() {
  bUpdateKillingInfo |= BadgeManager_New::isOn(enum_MenuIcon_New::PVPBook);  // there were fights since
  BadgeManager_New::Clear_PVPBook();
  CloseInfo();
  PVPBookCon_Ranking->Close();
  SetKillingMsgCon->hide();
  ClickMainTab(0);
}
void KillingBookUIContainer::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  KillingBookContainer.shown(tab == 0);
  KillingRankContainer->object().setActive(tab != 0);
  if (tab != 0) return;
  showRecords();
  if (!bUpdateKillingInfo) return;
  NetworkMain::GetKillingBookList(0);
  Obj_NoneList.hide();  // only the server knows
}
void KillingBookUIContainer::OpenInfo() {
  KillingInfoCon.show();
  InfoTab(0);
}
void KillingBookUIContainer::InfoTab(int tab) {
  for (size_t i = 0; i < KillingInfoCon_Tab.size(); ++i) {
    KillingInfoCon_Tab[i].shown(int(i) == tab);
    KillingInfoContainer[i].shown(int(i) == tab);
  }
}

// --- its records

// Today's server tells less of a fight, and lets him go to its winner once.
void KillingBookUIContainer::ReceiveList(const SP_KillingBook_List& list) {
  std::vector<KillingBookData> records;
  for (const KillingBookRecord_New& one : list.m_KillingBookList) {
    KillingBookData& record = records.emplace_back(KillingBookData{duels::recordFrom(one)});
    record.iRevengeMoveCnt = record.bisCanUseFuntion;
    record.iRevengeMoves = 1;
  }
  std::ranges::reverse(records);
  SetKillingBookData(records);
}
void KillingBookUIContainer::SetKillingBookData(const std::vector<KillingBookData>& records) {
  bUpdateKillingInfo = false;
  dic_KillingBookData.clear();
  for (size_t i = records.size(); i-- > 0;)
    if (records[i].uPKTime != 0) dic_KillingBookData.add(records[i].key(), records[i]);
  if (activeSelf()) showRecords();
}
void KillingBookUIContainer::showRecords() {
  ListItem_KillingBook.count(dic_KillingBookData.size());
  Obj_NoneList.shown(dic_KillingBookData.empty());
  Set_Image_Selected(dic_KillingBookData.empty() ? 0 : dic_KillingBookData.keys()[0]);
}
void KillingBookUIContainer::Set_Image_Selected(int64_t key) {
  iClickedID = key;
  ListItem_KillingBook.choose(key ? std::optional(key) : std::nullopt);
  showRevenge();
  for (const auto& icon : ItemIcon) icon->object().hide();
  const KillingBookData* const one = selected();
  if (!one) {
    for (Widget* text : {&Text_Name, &Text_Munpa, &Text_Damage, &Text_PKPoint, &Text_KillingMsg}) *text = "-";
    Text_PKPoint.textColor(colors::white);
    Text_Victim = "사망자 정보 : -";
    Text_LossExp = "경험치 손실 : -";
    return;
  }
  const std::string me = player::isHere() ? player::name() : "";  // who has won stands first
  Text_Name = one->bIsCanKill ? one->strName : me;
  Text_Munpa = orDash(one->bIsCanKill ? one->strMunpaName : player::guild().MunpaName);
  Text_Victim = "사망자 정보 : " + (one->bIsCanKill ? me : one->strName);
  Text_Damage = orDash(one->m_dwDamage);
  Text_PKPoint = grouped(one->iPKPoint);
  Text_PKPoint.textColor(one->iPKPoint > 0 ? Color{0, 1, 0} : one->iPKPoint < 0 ? Color{1, 0, 0} : colors::white);
  Text_KillingMsg = one->strKillingMsg;
  Text_LossExp = "경험치 손실 : " + orDash(one->m_dwLossExp);
  size_t next = 0;
  for (const auto& [item, count] : one->dic_LossItem) {
    const auto* const row = items().find(item);
    if (!row || next >= ItemIcon.size()) continue;
    const bool counted = row->iItem_EquipType != int(enum_Item_EquipType::Equip);  // else it would be reinforced
    ItemIcon[next].object().show();
    ItemIcon[next++].SetItemIcon(item, counted ? count : 0, true);
  }
}

void KillingBookUIContainer::showRevenge() {
  const KillingBookData* const one = selected();
  const bool can = one && one->bIsCanKill && one->iRevengeMoveCnt > 0;
  usable(Button_Revenge, can);
  Button_Revenge.sprite(can ? "Button_02" : "Button_04");
  Text_Revenge = can ? fmt::format("복수하기 : {}", one->iRevengeMoveCnt) : "복수하기";
}
void KillingBookUIContainer::ClickRevenge() {
  constexpr int price = 100;  // of the first way; each further one costs as much more
  if (!MiniMapContainer::WarpAbleCheck(false)) return toast("이동기능을 이용할 수 없는 지역입니다.");
  const KillingBookData* const one = selected();
  if (!one || !one->bIsCanKill || one->iRevengeMoveCnt <= 0) return;
  olderDialog<ConfirmManager>().SetConfirm_Cost(
      1, "이동 비용", price * (one->iRevengeMoves - one->iRevengeMoveCnt + 1), GameMain::rubies,
      Asker(*this).hears([record = KillRecord(*one)](bool bConfirm) {
        if (bConfirm) NetworkMain::KillingRevenge(NetworkMain::RevengeType::Revenge, record);
      }),
      "복수를 위해 " + one->strName + "위치로 이동하시겠습니까?", "보유 다이아", CostType::Dia);
}
void KillingBookUIContainer::RevengeResult(int64_t key) {
  KillingBookData* const one = dic_KillingBookData.find(key);
  if (!one) return;
  --one->iRevengeMoveCnt;
  if (activeSelf()) Close();
}
