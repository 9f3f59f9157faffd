#include "features/companions/older/SinSuUIContainer.h"

#include "core/Items.h"
#include "data/companions/TextData_SinSeongInfo.h"
#include "data/companions/TextData_SinSuCollectionInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/companions/Companions.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

namespace {
const CardKind& beasts() { return cardKind(GachaType::SUHO); }

void tellLimits(ListItem_Redraw& card, const STRUCT_REDRAWINFO& slot) {
  card.Text_RedrawCnt = tr("UI.SINSU.REMAIN_COUNT", {{"<COUNT>", std::to_string(redrawsLeft(slot))}});
  card.Text_redrawLimit = tr("SYSTEM.IMPOSSIBILITY");
  if (redrawsLeft(slot) == 0) return void(card.m_Text_RemainTime = tr("UI.REDRAW_REMAIN_TIME.OVER"));
  const auto beast = beasts().card(slot.iItemIndex);
  const bool stays = beast && beast->name == tr("SYSTEM.SINSU.CHECK_SINSU_NAME");  // no other takes its place
  if (stays) usable(card.Button_Redraw, false);
  card.Text_redrawLimit.shown(stays);
  for (Widget* price : {&card.Image_redraw, &card.Text_RedrawGoods}) price->shown(!stays);
  card.tellTime(slot,
                {"UI.SINSU.REMAIN_TIME_OVER", "UI.SINSU.REMAIN_TIME", "UI.TEXT.DAY", "UI.TEXT.HOUR", "UI.TEXT.MIN"});
}
}  // namespace

void SinSuUIContainer::onBuilt() {
  UICon_Suho::onBuilt();
  SynthesisCon->kinds = 4;
  SynthesisCon->rarestFilled = 6;
  SynthesisCon->rests = 0;
  SynthesisCon->keepsUnfilled = true;
  SynthesisCon->otherGrade = "UI.SINSU.COMBINE_REGIST.RANK_ERROR";
  SynthesisCon->poor = "SYSTEM.ERROR.Coin.Use.1";
  RedrawCon->more = tellLimits;
  RedrawCon->words = {"UI.Sinsu.Redraw.MSG.1", "UI.Sinsu.Redraw.MSG.2", "UI.Sinsu.Redraw.MSG.3",
                      "UI.Sinsu.Redraw.MSG.4"};
  older::stand(*Buttons, {0, 1}, {604, -10});
  Buttons->show();
}
void SinSuUIContainer::Open(int sid) {
  const auto beast = beasts().card(sid);
  if (sid != 0 && !beast) return Close();
  older::window<SinSuQuickUIContainer>().Close();
  Open();
  if (!beast) return;
  InfoCombine->ClickSubTab(beast->grade >= 1 && beast->grade < specialGrade ? specialGrade - beast->grade
                                                                            : int(CompanionInfo::grades) - 1);
  InfoCombine->pick(sid);
}

void SinSuUIContainer::ClickOwnSuJib() { older::window<OwnSinSuSuJibCon>().Open(InfoCombine->chosen()); }
void SinSuUIContainer::ClickQuickRegist() { older::window<QuickRegistCon>().Open(InfoCombine->chosen()); }
void SinSuUIContainer::SinSungBuyeoOpen(uint64_t itemUnique) {
  older::window<SinSungContainer>().Open(InfoCombine->chosen(), itemUnique);
}
bool SinSuUIContainer::hasCharm() {
  if (GameMain::GetItemUnique(SinSuSummonBujeog) != 0) return true;
  toast(tr("SYSTEM.SINSU_SUMMON_ITEM_ERROR"));
  return false;
}
void SinSuUIContainer::ClickSummon() {
  constexpr int calls = 1;
  const int beast = InfoCombine->chosen();
  if (beasts().held(beast) > 0 && hasCharm()) NetworkMain::SinSu_Summon(calls, beast);
}

void SinSuButtons::onEnabled() {
  listening_ = companions::changed.add([this] { showAchieved(); });
  showAchieved();
}
void SinSuButtons::onDisabled() { companions::changed.stop(listening_); }
void SinSuButtons::showAchieved() {
  const size_t have = GameMain::listSinSu_SuJibAttain.size(),
               all = TextDataHolder::GetTextData_SinSuCollectionInfo().m_dicTextData_SinSuCollectionInfo.size();
  const double part = all > 0 ? double(have) / double(all) : 0;
  Text_Achive = fmt::format("수집 {} / {} ({:.2f}%)", have, all, part * 100);
}

void SinSuButtons::ClickOwnSuJib() { above<SinSuUIContainer>(*this).ClickOwnSuJib(); }
void SinSuButtons::ClickQuickRegist() { above<SinSuUIContainer>(*this).ClickQuickRegist(); }
void SinSuButtons::ClickSinSungBuyeo() { above<SinSuUIContainer>(*this).ClickSinSungBuyeo(); }
void SinSuButtons::ClickSummon() { above<SinSuUIContainer>(*this).ClickSummon(); }
void SinSuButtons::ClickProspectResult() {
  if (const int grade = above<SinSuUIContainer>(*this).SynthesisCon->grades())
    older::window<ItemMakeAcquireInfo>().SinSuAcquireOpen(grade);
}

void OwnSinSuSuJibCon::Open(int id) {
  const auto beast = beasts().card(id);
  if (!beast) return Close();
  Open();
  Text_Title = colored(*beast) + " " + tr("UI.SINSU.SUJIB_LIST.TITLE");
  Book->wanted = id;
  Book->Open(companionKind(GachaType::SUHO));
}

// --- quick slots

void ListItem_SinSuQuick::ClickListItem() { above<SinSuQuickSlots>(*this).tapped(Arr, Icon->piece); }

void SinSuQuickSlots::onBuilt() {
  for (size_t i = 0; i < slots; ++i) ListItem_SinSuQuick[i].Arr = int(i);
}
void SinSuQuickSlots::onEnabled() {
  listening_ = companions::changed.add([this] { fill(); });
}
void SinSuQuickSlots::onDisabled() { companions::changed.stop(listening_); }
void SinSuQuickSlots::fill() {
  const std::vector<int>& quick = GameMain::listSinSu_QuickSlot;
  if (quick.size() != slots) return Close();
  for (size_t i = 0; i < slots; ++i) {
    ListItem_SinSuQuick[i].Icon->show(beasts(), quick[i]);
    ListItem_SinSuQuick[i].Text_Cnt = i + 1;
  }
}

void SinSuQuickUIContainer::tapped(int, int beast) {
  if (beast != 0) SinSuUIContainer::hasCharm();
}
void SinSuQuickUIContainer::ClickManage() { older::window<SinSuUIContainer>().Open(0); }
void SinSuQuickUIContainer::ClickSummonOff() {
  constexpr int sendsAway = 2;
  NetworkMain::SinSu_Summon(sendsAway, 0);
}

void QuickRegistCon::Open(int beast) {
  iClickedSinSuID = beast;
  beasts().card(beast) ? Open() : Close();
}
void QuickRegistCon::QuickRegist(int arr) {
  constexpr int putsThere = 1;
  const auto* screen = older::shown<SinSuUIContainer>();
  if (screen && screen->InfoCombine->chosen() != 0) iClickedSinSuID = screen->InfoCombine->chosen();
  NetworkMain::SinSu_QuickSlot(putsThere, arr, iClickedSinSuID);
}
void QuickRegistCon::ClickInit() {
  constexpr int clears = 100;
  NetworkMain::SinSu_QuickSlot(clears, 0, 0);
}

// --- traits

void ListItem_BuyeoItem::ClickListItem() { above<SinSungContainer>(*this).ClickBuyeoItem(uint64_t(DataKey)); }

void SinSungContainer::onBuilt() {
  ListItem_BuyeoItem.fill([this](::ListItem_BuyeoItem& row, int i) {
    row.DataKey = int64_t(items_[size_t(i)]);
    row.ItemIcon->SetItemIcon(GameMain::owned(items_[size_t(i)]).item);
  });
}
void SinSungContainer::Open(int sinsuID, uint64_t itemUnique) {
  Open(enum_SinsungType::Sinsu, sinsuID, itemUnique);
  if (!activeSelf()) return;
  const auto beast = beasts().card(sinsuID);
  _Text_Title = (beast ? colored(*beast) : "") + " " + tr("UI.SINSU.SINSUNG_OPEN");
  showItems();
}
void SinSungContainer::OnItemsChanged() {
  UICon_Confirm_Sinsung::OnItemsChanged();
  if (activeSelf()) showItems();
}
void SinSungContainer::showItems() {
  const auto& kinds = TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo;
  items_.clear();
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    if (kinds.contains(item.index)) items_.push_back(unique);
  ListItem_BuyeoItem.keep(items_.size());
  ListItem_BuyeoItem.refresh();
  ListItem_BuyeoItem.choose(int64_t(material()));
  const GameMain::Owned chosen = GameMain::owned(material());
  Image_NotRegist_Item.shown(!chosen);
  Text_BuyeoItemName =
      chosen ? TextDataHolder::GetTextData_ItemInfo().GetItemName(chosen.item->index, false, 0, true) : "-";
  Text_Max = chosen ? mostOf(chosen.row->strItem_Explain) : "-";
}
std::string SinSungContainer::mostOf(const std::string& explanation) {
  const size_t from = explanation.find('('), to = from == explanation.npos ? from : explanation.find(')', from);
  return to == explanation.npos ? "-" : explanation.substr(from + 1, to - from - 1);
}
void SinSungContainer::ClickBuyeoItem(uint64_t unique) {
  if (undecided()) return toast(tr("UI.SINSUNG.ENCHANT_SINSU_ERROR"));
  SetSinsungItem(unique);
  showItems();
}
void SinSungContainer::ClickClose() {
  if (!undecided()) return Close();
  ask(*this, tr("UI.SINSUNG.ENCHANT_SINSU_CLOSE"), [this] {
    constexpr int givenUp = 3;
    NetworkMain::Apply_SinSung_Buyeo(givenUp, int(enum_SinsungType::Sinsu));
    Close();
  });
}
