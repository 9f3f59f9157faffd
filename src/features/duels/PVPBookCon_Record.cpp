#include "features/duels/PVPBookCon_Record.h"

#include "core/TimeTexts.h"
#include "core/Wallet.h"
#include "engine/scene/Follow.h"
#include "features/camps/Camps.h"
#include "features/duels/Duels.h"
#include "net/packets/Rivals.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/services/TextManage.h"
#include "ui/widgets/GuildMark.h"

namespace {
constexpr int revengePrice = 100, mockeryPrice = 5000;  // diamonds; coins

bool avenges(const KillRecord& record) { return record.bIsCanKill && record.bisCanUseFuntion; }
bool mocks(const KillRecord& record) { return !record.bIsCanKill && record.bisCanUseFuntion; }
}  // namespace

KillRecord duels::recordFrom(const KillingBookRecord_New& r) {
  const uint32_t detail = r._ui32DetailInfo;
  const auto bits = [detail](int first, int count) { return int(detail >> first & ((1u << count) - 1)); };
  const int job = bits(8, 4);
  return {.uPKTime = r._ui32TimeStamp,
          .TargetUnique = r._ui32Unique,
          .strName = r.m_TargetName,
          .strMunpaName = r.m_TargetMunpaName,
          .iKillerJob = job >= 1 && job <= 5 ? job : 1,
          .e_Partisan = bits(13, 3),
          .iPKPoint = r._i32Point,
          .bIsCanKill = bits(12, 1) == 0,
          .bisCanUseFuntion = bits(0, 1) == 0,
          .assisted = bits(17, 1) != 0,
          .murdered = bits(18, 1) != 0,
          ._TargetMunpaSimbolInfo = r._stTargetMunpaSimbolInfo};
}
void duels::showGuild(const KillRecord& record, Widget& name, Widget& mark, Widget& back, const std::string& none) {
  const bool has = !record.strMunpaName.empty();
  name = has ? record.strMunpaName : none;
  mark.shown(has);
  back.shown(has);
  if (has) GameMain::SetMunpaIcon(record._TargetMunpaSimbolInfo, mark, back);
}

// --- a row

void ListItem_KillRecord::Set(const KillRecord& record) {
  DataKey = record.key();
  Text_Result = tr(record.bIsCanKill ? "UI.BloodGuest.KillLog.Death"
                   : record.assisted ? "UI.BloodGuest.KillLog.Assist"
                                     : "UI.BloodGuest.KillLog.Kill");
  _Image_Assasin.shown(record.murdered);
  Text_Time = dateText(record.uPKTime);
  showStep(Text_Point, record.iPKPoint, "-");
  const PCPartisan_4725K camp{record.e_Partisan};
  Text_Name = record.strName;
  colorAsCamp(camp, Text_Name);
  duels::showGuild(record, Text_MunpaName, Image_Munpa, Image_MunpaBg, "-");
  colorAsCamp(record.strMunpaName.empty() ? PCPartisan_4725K::Neutrality : camp, Text_MunpaName);
  Button_Revenge.shown(avenges(record));
  showPrice(Text_Revenge, revengePrice, GameMain::rubies);
  Button_Laugh.shown(mocks(record));
  showPrice(Text_Laugh, mockeryPrice, GameMain::money);
}
void ListItem_KillRecord::ClickListItem() { above<PVPBookCon_Record>(*this).choose(DataKey); }
void ListItem_KillRecord::ClickToTeleport() { above<PVPBookCon_Record>(*this).revenge(DataKey); }
void ListItem_KillRecord::ClickToLaugh() { above<PVPBookCon_Record>(*this).mock(DataKey); }

// --- the other one

void PVPBookCon_TargetInfo::SetTargetInfo(const KillRecord& record) {
  Text_Name = record.strName;
  Text_Job = TextManage::GetJobName(record.iKillerJob);
  duels::showGuild(record, Text_Munpa, Image_Munpa, Image_MunpaBg, tr("UI.BloodGuest.KillRanking.None.BangPa"));
  showPrice(Text_Cost, revengePrice, GameMain::rubies);
  usable(_Btn_Revenge, avenges(record));
}
void PVPBookCon_TargetInfo::ClickRevenge() {
  auto& records = above<PVPBookCon_Record>(*this);
  if (const KillRecord* chosen = records.chosen()) records.revenge(chosen->key());
}

// --- the records

void PVPBookCon_Record::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { refresh(); });
  _infinitScroll.fill([this](ListItem_KillRecord& row, int i) { row.Set(pages_[page_].at(size_t(i))); });
}
void PVPBookCon_Record::Open() {
  pages_.clear();
  page_ = last_ = 0;
  draw();
  _Obj_ListNone.hide();  // only the server knows
  NetworkMain::GetKillingBookList(0);
}
void PVPBookCon_Record::SetKillingBookData(const SP_KillingBook_List& list) {
  page_ = int(list.i32CurrentPage);
  last_ = int(list.i32PageEnd);
  std::vector<KillRecord>& page = pages_[page_];
  page.clear();
  for (const KillingBookRecord_New& one : list.m_KillingBookList) {
    if (one._ui32TimeStamp == 0) continue;
    const KillRecord& its = page.emplace_back(duels::recordFrom(one));
    Log::log("{} / {} / {} / {} / {} / {} / {}", its.strName, its.iPKPoint, one._ui32Unique.value, one._ui32DetailInfo,
             its.iKillerJob, its.uPKTime, dateText(its.uPKTime));
  }
  draw();
}
void PVPBookCon_Record::turnTo(int page) {
  if (page < 0 || page > last_) return;
  if (!pages_.contains(page)) return NetworkMain::GetKillingBookList(uint32_t(page));
  page_ = page;
  draw();
}

void PVPBookCon_Record::draw() {
  const std::vector<KillRecord>& page = pages_[page_];
  _infinitScroll.count(page.size());
  _Obj_ListNone.shown(page.empty());
  _TargetInfoCon->object().setActive(!page.empty());
  if (!page.empty()) choose(page[0].key());
  _Text_CurPage = int64_t{page_} + 1;
  _Text_CurPage.shown(!page.empty());
  for (Widget* button : {&_PrevPageBtn, &_NextPageBtn}) button->shown(!page.empty());
  usable(_PrevPageBtn, page_ > 0);
  usable(_NextPageBtn, page_ < last_);
}

KillRecord* PVPBookCon_Record::find(int64_t record) {
  for (auto& [number, page] : pages_)
    for (KillRecord& one : page)
      if (one.key() == record) return &one;
  return nullptr;
}
const KillRecord* PVPBookCon_Record::chosen() const {
  const auto key = _infinitScroll.chosen();
  return key ? const_cast<PVPBookCon_Record*>(this)->find(*key) : nullptr;
}
void PVPBookCon_Record::choose(int64_t record) {
  _infinitScroll.choose(record);
  if (const KillRecord* one = find(record)) _TargetInfoCon->SetTargetInfo(*one);
}

void PVPBookCon_Record::revenge(int64_t key) {
  choose(key);  // the question is about him, too
  const KillRecord* const record = find(key);
  if (!record || !avenges(*record)) return;
  duels::offerWay(*this, revengePrice, "복수를 위해 " + record->strName + " 위치로 이동하시겠습니까?",
                  "※ 복수는 기록당 1회만 가능합니다.",
                  [one = *record] { NetworkMain::KillingRevenge(NetworkMain::RevengeType::Revenge, one); });
}
void PVPBookCon_Record::mock(int64_t key) {
  choose(key);
  const KillRecord* const record = find(key);
  if (!record || !mocks(*record)) return;
  if (GameMain::money < mockeryPrice) return toast(tr("UI.Mail.System.NoMoney"));
  ask(*this, tr("UI.RANKING.RECORD.MSG.2", {{"<USER_NAME>", record->strName}}),
      [one = *record] { NetworkMain::KillingRevenge(NetworkMain::RevengeType::Mockery, one); });
}
void PVPBookCon_Record::used(int64_t key) {
  KillRecord* const record = find(key);
  if (!record) return;
  record->bisCanUseFuntion = false;
  refresh();
}
void PVPBookCon_Record::refresh() {
  _infinitScroll.refresh();
  if (const KillRecord* one = chosen()) _TargetInfoCon->SetTargetInfo(*one);
}
