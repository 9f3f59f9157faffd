#include "features/guild/buffs/MunpaBuffInfoCon.h"

#include "core/Names.h"
#include "core/TimeTexts.h"
#include "data/guild/TextData_BangpaBuffInfo.h"
#include "data/guild/TextData_MunpaSpecialBuffInfo.h"
#include "engine/base/TextUnits.h"
#include "features/guild/buffs/Buffs.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/widgets/PowerText.h"

GUILD_PANEL(MunpaBuffInfoCon, "MunpaBuffInfoCon")

namespace {
using Row = _TextData_MunpaSpecialBuffInfo;
using Levels = OrderedMap<int, Row>;
constexpr int lowestRaidLevel = 8;  // of the guild

const auto& table() { return TextDataHolder::GetTextData_MunpaNormalBuffInfo().m_dicTextData_MunpaSpecialBuffInfo; }
int heldLevel(int buff) { return GameMain::dicMunpaBuff.get(buff).i32BuffLevel; }
int lastLevel(const Levels& levels) { return levels.keys().back(); }
const Row& at(int buff, int level) {  // a guild may hold more levels than the table knows
  const Levels& levels = table().at(buff);
  return levels.at(std::clamp(level, 1, lastLevel(levels)));
}
bool rentedFirst(int buff) { return at(buff, 1).iBuffDetailType == 1; }
bool isForRaids(const Row& buff) { return buff.iTab != 1; }

int64_t funds(int goods) { return goods == 0 ? int64_t(GameMain::munpa_Coin) : int64_t(GameMain::munpa_Dia); }
const char* spriteOf(int goods) { return goods == 0 ? "Goods_00" : "Goods_02"; }
std::string spanText(uint32_t seconds) {
  constexpr uint32_t minute = 60, hour = 60 * minute, day = 24 * hour;
  if (seconds == 0) return "-";
  return timeSpanText(seconds < minute - 1 ? "{0:ss}초"
                      : seconds < hour     ? "{0:mm}분{0:ss}초"
                      : seconds < day      ? "{0:hh}시{0:mm}분"
                                           : "{0:%d}일{0:hh}시{0:mm}분",
                      seconds);
}
std::string statName(int option) { return option == 0 ? "" : replaced(UIManager::optionText(option), "#", ""); }
}  // namespace

// --- a buff's row

void ListItem_Munpa_Buff::ClickBuffList() { above<MunpaBuffInfoCon>(*this).select(int(DataKey)); }
void ListItem_Munpa_Buff::ClickUpgrade() { above<MunpaBuffInfoCon>(*this).ClickUpgrade(int(DataKey)); }
void ListItem_Munpa_Buff::show(int buff) {
  const auto& explain = TextDataHolder::GetTextData_MunpaNormalBuffInfo();
  const int level = heldLevel(buff);
  const bool held = level > 0, most = level >= lastLevel(table().at(buff));
  const Row& now = at(buff, level);
  DataKey = buff;
  Image_InActiveBg.shown(!held);
  Image_Buff.sprite(now.strMunpaBuff_Icon);
  Text_BuffName = now.strMunpaBuff_Name;
  Text_BuffLv = UIManager::RichTextColor("#FFFF00", fmt::format("Lv.{}", level)) + " ";
  Text_BuffEff = explain.GetBuffExplain(buff, level);
  Text_MaxLv.shown(most);
  for (Widget* part : {&Text_BuffNextEffT, &Text_BuffNextEff, &Text_NeedMunpaLvT, &Image_Goods, &Text_NeedGoods})
    part->shown(!most);
  Button_Type1_Munpa.shown(!most && guild::master());
  if (most) return;

  const Row& next = at(buff, level + 1);
  const bool rent = !held && rentedFirst(buff);
  const int goods = rent ? next.iRentCostType : next.iMunpaBuff_GoodsType;
  const int price = rent ? next.iRentCostValue : next.iMunpaBuff_Cost;
  const bool grown = GameMain::munpa_Level >= next.iMunpaBuff_NeedLevel;
  Text_BuffNextEff = explain.GetBuffExplain(buff, level + 1);
  const std::string need = std::to_string(next.iMunpaBuff_NeedLevel);
  Text_NeedMunpaLv = "문파등급 : " + (grown ? need : UIManager::RichTextColor(enum_TextColor::Red, need));
  Image_Goods.sprite(spriteOf(goods));
  const bool rich = showPrice(Text_NeedGoods, price, funds(goods));
  if (!grown) UIManager::SetTextColor(enum_TextColor::Red, Text_NeedGoods);
  Button_Type1_Munpa = held ? "비급 강화" : "비급 구매";
  // What else a raid buff lacks is told when the master wants it.
  usable(Button_Type1_Munpa, !isForRaids(next) ? grown && rich : goods == 0 ? rich : grown);
}

// --- the lists

void MunpaBuffList::onBuilt() {
  _InfinitScroll.fill([this](ListItem_Munpa_Buff& row, int i) { row.show(_List_BuffIndex[size_t(i)]); });
}
void MunpaBuffList::refresh() {
  _List_BuffIndex.clear();
  for (const auto& [buff, levels] : table())
    if (levels.contains(1) && levels.at(1).iTab == tab()) _List_BuffIndex.push_back(buff);
  _InfinitScroll.keep(_List_BuffIndex.size());

  OrderedMap<int, int> sums;  // of both lists
  for (const auto& [buff, its] : GameMain::dicMunpaBuff) {
    const Levels* levels = table().find(buff);
    const Row* row = levels ? levels->find(its.i32BuffLevel) : nullptr;
    if (row && GameMain::_Dic_MunpaBuffActive.get(buff, 1) != 0) sums[row->iMunpaBuff_Effect] += row->iMunpaBuff_Var;
  }
  std::string stats, amounts;
  for (const auto& [stat, sum] : sums) {
    stats += statName(stat) + "\n";
    amounts += fmt::format("+{}\n", sum);
  }
  names() = stats.empty() ? "없음" : stats;
  values() = amounts;
}
void MunpaRaidBuffList::refresh() {
  MunpaBuffList::refresh();
  const int buff = above<MunpaBuffInfoCon>(*this).selected();
  const BangpaBuffInfo its = GameMain::dicMunpaBuff.get(buff);
  _BuffTimeText = tr("UI.MUNPA_RAID_BUFF.WARRNIG");
  setOrHide(Text_RemainTime,
            its.iIndex == 0 ? "" : tr("UI.MUNPA_RAID_BUFF.REMAIN_TIME_TITLE") + spanText(its.ui32_BuffTime));
  _RentalButton_Image.shown(buff != 0);
  _RentalButton_Image.onClick([this] { above<MunpaBuffInfoCon>(*this).ClickRentBuff(); });
  usable(_RentalButton_Image, its.i32BuffLevel > 0 && guild::officer());
}

// --- the tab

void MunpaBuffInfoCon::fill() {
  iSelectedId = 0;
  control_Buy->object().hide();
  Control_Buff_Auction->hide();
  ClickTab(0);
}
void MunpaBuffInfoCon::onBuilt() { showPower(*this, Text_Power, ContentsPower::GuildBuffs); }
void MunpaBuffInfoCon::ClickTab(int tab) {
  if (tab == Raids && GameMain::munpa_Level < lowestRaidLevel) {
    toast("문파 레벨 8 이상부터 이용 가능합니다.");
    tab = Always;
  }
  if (!tabs_.pick(tab)) return;
  const bool raids = tab == Raids;
  iSelectedId = 0;
  _NomalBuffList->object().setActive(tab == Always);
  _RaidBuffList->object().setActive(raids);
  _DayBuffList->object().setActive(tab == Days);
  if (tab == Days || raids) NetworkMain::BangPaBuff_Info();  // how long they still last
  tab == Auction ? Control_Auction->Open() : Control_Auction->hide();
  refresh();
}
void MunpaBuffInfoCon::refresh() {
  Text_SubTab[Auction].shown(Control_Auction->goesOn());
  if (tabs_.picked() == Auction && !Control_Auction->goesOn()) return fill();
  _Text_MunpaCoin = grouped(GameMain::munpa_Coin);
  _Text_MunpaDia = grouped(GameMain::munpa_Dia);
  if (_NomalBuffList->activeSelf()) _NomalBuffList->refresh();
  if (_RaidBuffList->activeSelf()) _RaidBuffList->refresh();
  if (_DayBuffList->activeSelf()) _DayBuffList->refresh();
  if (Control_Auction->activeSelf()) Control_Auction->refresh();
  if (Control_Buff_Auction->activeSelf()) Control_Buff_Auction->Setting();
  if (control_Buy->activeSelf()) control_Buy->refresh();

  const bool chosen = iSelectedId != 0, held = heldLevel(iSelectedId) > 0;
  for (Widget* part : {&Text_StatEffTitle, &Btn_Buy}) part->shown(chosen);
  for (Widget* part : {&Text_StatEfflist, &Text_StatEffValuelist}) part->shown(held);  // what it gives now
  Text_Power.shown(!chosen);
  if (!chosen) return;
  const Row& row = at(iSelectedId, heldLevel(iSelectedId));
  Text_StatEffTitle = row.strMunpaBuff_Name;
  Text_StatEfflist = statName(row.iMunpaBuff_Effect);
  Text_StatEffValuelist = fmt::format("+{}", row.iMunpaBuff_Var);
  Image_Btn_Buy.sprite(spriteOf(row.iRentCostType));
  showPrice(Text_Btn_Buy, row.iRentCostValue, funds(row.iRentCostType));
  usable(Btn_Buy, held && guild::officer());  // the first time its row's own button buys it
}
void MunpaBuffInfoCon::select(int buff) {
  if (!_RaidBuffList->activeSelf()) return;
  iSelectedId = buff;
  _RaidBuffList->_InfinitScroll.choose(buff);
  refresh();
}
void MunpaBuffInfoCon::ClickUpgrade(int buff) {
  if (!guild::master()) return;
  const int level = heldLevel(buff);
  if (level >= lastLevel(table().at(buff))) return;
  const Row& next = at(buff, level + 1);
  const bool first = level == 0, rent = first && rentedFirst(buff);
  const int goods = next.iMunpaBuff_GoodsType;
  if (!rent && GameMain::munpa_Level < next.iMunpaBuff_NeedLevel) return tell("문파 레벨이 부족합니다.");
  if (!rent && funds(goods) < next.iMunpaBuff_Cost)
    return tell(goods == 0 ? "엽전이 부족합니다." : "다이아가 부족합니다.");
  const char* const blank = isForRaids(next) || rent ? "" : " ";
  ask(*this,
      Question{
          .text = next.strMunpaBuff_Name + blank + (first ? "비급을 구매하시겠습니까?" : "비급을 강화하시겠습니까?"),
          .title = rent    ? "알림"
                   : first ? "비급 구매"
                           : "비급 강화"},
      [=] { rent ? NetworkMain::MunpaBuffRent(buff) : NetworkMain::MunpaBuffUpgrade(buff); });
}
void MunpaBuffInfoCon::ClickRentBuff() {
  if (iSelectedId != 0 && guild::officer()) NetworkMain::MunpaBuffRent(iSelectedId);
}

// --- buffs by the day

namespace {
const _TextData_BangpaBuffInfo& dayBuff(int index) {
  return TextDataHolder::GetTextData_BangpaBuffInfo().m_dicBangpaBuffInfo.at(index);
}
}  // namespace

void ListItem_Munpa_DayBuff::show(int buff) {
  const _TextData_BangpaBuffInfo& row = dayBuff(buff);
  const uint32_t left = GameMain::dic_bangpaBuff.get(buff).ui32_BuffTime;
  const bool grown = GameMain::munpa_Level >= row.iLimitLevel;
  DataKey = buff;
  Image_Buff.sprite(row.strIcon);
  Text_BuffName = row.strName;
  Text_BuffEff = row.strSimple;
  setOrHide(Text_RemainTime, left ? timeLeftText(left) : "");
  Image_Goods.sprite(spriteOf(row.iGoodsTypes));
  const bool rich = showPrice(Text_NeedGoods, row.iGoodsValue, funds(row.iGoodsTypes));
  const std::string need = std::to_string(row.iLimitLevel);
  Text_NeedMunpaLv = "문파등급 : " + (grown ? need : UIManager::RichTextColor(enum_TextColor::Red, need));
  Button_Buy.shown(guild::officer());
  usable(Button_Buy, grown && rich);
}
void ListItem_Munpa_DayBuff::ClickBuy() { above<MunpaBuffInfoCon>(*this).control_Buy->Open(int(DataKey)); }

void MunpaDayBuffList::onBuilt() {
  _InfinitScroll.fill([](ListItem_Munpa_DayBuff& row, int i) {
    row.show(std::next(TextDataHolder::GetTextData_BangpaBuffInfo().m_dicBangpaBuffInfo.begin(), i)->first);
  });
}
void MunpaDayBuffList::refresh() {
  _InfinitScroll.keep(TextDataHolder::GetTextData_BangpaBuffInfo().m_dicBangpaBuffInfo.size());
  _InfinitScroll.refresh();
}

void Control_BangpaBuff_Use::Open(int index) {
  const _TextData_BangpaBuffInfo& row = dayBuff(index);
  iBuyIndex = index;
  iFindValue = -1;  // it begins anew
  UICon::Open();
  image_Icon.sprite(row.strIcon);
  Text_Name = row.strName;
  Text_Expain = tr("SYSTEM.WHEN.BUY") + row.strSimple;
  refresh();
}
void Control_BangpaBuff_Use::refresh() {
  constexpr int64_t day = 86'400, most = 31 * day;
  const int64_t left = std::max<int64_t>(0, most - GameMain::dic_bangpaBuff.get(iBuyIndex).ui32_BuffTime) / day;
  std::exchange(iFindValue, left) == left ? changed(steps()) : askUpTo(left);
}
void Control_BangpaBuff_Use::changed(int days) {
  const _TextData_BangpaBuffInfo& row = dayBuff(iBuyIndex);
  Text_CurValue = days;
  usable(Button_BuyTry, iFindValue > 0 && funds(row.iGoodsTypes) >= int64_t(days) * row.iGoodsValue);
}
void Control_BangpaBuff_Use::Buff_Buy_Try() {
  const _TextData_BangpaBuffInfo& row = dayBuff(iBuyIndex);
  if (row.iGoodsTypes != 0 && row.iGoodsTypes != 1) return;
  const bool coins = row.iGoodsTypes == 0;
  UIManager::ConfirmWin_Cost("버프 구매", int64_t(steps()) * row.iGoodsValue,
                             coins ? "보유 문파 엽전" : "보유 문파 금화", funds(row.iGoodsTypes),
                             Asker(*this).hears([buff = iBuyIndex, days = steps()](bool yes) {
                               if (yes) NetworkMain::BangPaBuff_Buy(buff, days);
                             }),
                             fmt::format("{}({}일)을 구매하시겠습니까?", row.strName, steps()),
                             coins ? enum_CostType::Coin : enum_CostType::Gold, enum_CostType::Coin);
}
