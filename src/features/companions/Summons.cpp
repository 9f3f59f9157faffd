// Who walks beside the player, the bodies that he takes, and what the others see of it.
#include "core/HudHooks.h"
#include "core/PlayData.h"
#include "core/Wallet.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "features/companions/Companions.h"
#include "features/companions/UICon_Companions.h"
#include "features/hunting/AutoManager.h"
#include "net/Handler.h"
#include "net/packets/Beasts.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/Reward.h"
#include "world/characters/FieldBuffs.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

// --- requests

namespace {
template <class To>
void copyInto(To& places, std::span<const int> from) {  // as many as there are places
  std::copy_n(from.begin(), std::min(from.size(), places.size()), places.begin());
}
}  // namespace

void NetworkMain::SinSu_Combine(std::span<const int> sinSu_Info, int iType) {
  Log::log("CM_SINSU_COMBINE : ");
  CP_SinSu_Combine wish{.iType = iType};
  copyInto(wish.SinSu_Index, sinSu_Info);
  request(UILock::SinSu_Combine, wish);
}
void NetworkMain::SinSung_Enchant(int iType, int iSinsuIndex, uint64_t unique, int iLockBit) {
  Log::log("CM_SINSUNG_BUYEO : ");
  request(UILock::SinSung_Buyeo,
          CP_SinSung_Buyeo{.iType = iType, .iLockBit = iLockBit, .iSinsuIndex = iSinsuIndex, .u64ItemUnique = unique});
}
void NetworkMain::Apply_SinSung_Buyeo(int confirm, int iType) {
  Log::log("CM_APPLY_SINSUNG_BUYEO : ");
  request(UILock::Apply_SinSung_Buyeo, CP_Apply_SinSung_Buyeo{.iConfirm = confirm, .iType = iType});
}
void NetworkMain::SinSu_QuickSlot(int iType, int iSlotIndex, int iSinsuIndex) {
  Log::log("CM_SINSU_QUICKSLOT : ");
  request(UILock::SinSu_QuickSlot,
          CP_SinSu_QuickSlot{.iType = iType, .iSlotIndex = iSlotIndex + 1, .iSinsuIndex = iSinsuIndex});
}
void NetworkMain::SinSu_Summon(int iType, int iSinsuIndex) {
  Log::log("CM_SINSU_SUMMON : ");
  request(UILock::SinSu_Summon, CP_SinSu_Summon{.iType = iType, .iSinsuIndex = iSinsuIndex});
}
void NetworkMain::SuhoSelect(int Type, int i32SuhoIndex) {
  Log::log("CP_SINSUSELECT : ");
  request(UILock::SinSuSelect, CP_SINSUSELECT{.i32Type = Type, .i32SinsuIndex = i32SuhoIndex});
}
void NetworkMain::SuhoScrap(std::span<const int> i32ArrSuhoId, std::span<const int> i32ArrSuhoId_Count) {
  Log::log("CP_SINSUSCRAP : ");
  CP_SINSUSCRAP wish;
  copyInto(wish._i32ArrSinsu_Id, i32ArrSuhoId);
  copyInto(wish._i32ArrSinsu_Count, i32ArrSuhoId_Count);
  request(UILock::SinSuSelect, wish);
}

// --- the player's own

namespace {
const TextData_SinSuInfo& beasts() { return TextDataHolder::GetTextData_SinSuInfo(); }

void ReceiveSinsuSelect(const SP_SINSUSELECT& answer) {
  UIManager::UILock_Off(UILock::SinSuSelect);
  if (failed(answer._i32Result)) return;
  PC* me = FieldObjectManage::myPC.get();
  if (!me) return Log::log("SINSUSELECT - MyPcNull");
  const int beast = answer._i32UseSinsuId;
  if (beast != 0)
    PlayData::_LastSuho = beast;
  else
    AutoManager::SuhoAutoRelease();
  me->Arr_summonSinSu[0].iSinSuID = beasts().GetTextdata(beast) ? beast : 0;
  companions::tellChange();
}

void ReceiveSinsuSummon(const SP_SinSu_Summon& answer) {
  UIManager::UILock_Off(UILock::SinSu_Summon);
  if (failed(answer.iResult)) return;
  constexpr int another = 3, own = 4;
  PC* me = FieldObjectManage::myPC.get();
  if (answer.iType == own) {
    if (me) me->transformInfo.iTransformID = 0;
    AutoManager::TransformAutoRelease();
  } else if (answer.iType == another) {
    if (me) me->transformInfo.iTransformID = answer.iSelectSinSuID;
    PlayData::_LastTransform = answer.iSelectSinSuID;
  }
  companions::tellChange();
}

void ReceiveSinsuQuickSlot(const SP_SinSu_QuickSlot& answer) {
  if (failed(answer.iResult)) return;
  GameMain::listSinSu_QuickSlot.clear();
  for (const int beast : answer.iQuickSinsuList)
    GameMain::listSinSu_QuickSlot.push_back(beasts().GetTextdata(beast) ? beast : 0);
  companions::changed.tell();
}
void ReceiveSinsuScrap(const SP_SINSUSCRAP& answer) {  // the list follows
  if (failed(answer._i32Result)) return;
  if (auto* screen = shown<UICon_Suho>()) screen->ScrapCon->reset();
  std::vector<int> gained, counts;
  std::vector<Reward> rewards;
  for (size_t i = 0; i < answer._i32Arr_ItemIndex.size(); ++i) {
    if (answer._i32Arr_ItemIndex[i] == 0 || answer._i32Arr_ItemCount[i] < 1) continue;
    gained.push_back(answer._i32Arr_ItemIndex[i]);
    counts.push_back(answer._i32Arr_ItemCount[i]);
    rewards.push_back(Reward::item(gained.back(), counts.back()));
  }
  if (answer._i32RewardPetExp > 0) {
    rewards.push_back(Reward::money(enum_CostType::PetEXP, answer._i32RewardPetExp));
    GameMain::PetExp += answer._i32RewardPetExp;
    hud::SetCoin();
  }
  if (!gained.empty())
    UIManager::UIOpen_UICon_Confirm_Result(gained, std::vector<bool>(gained.size()), counts, "결과", {});
  ui::announceRewards("신수 분해 결과", "", rewards);
}
const net::Handler onSelect(ReceiveSinsuSelect), onSummon(ReceiveSinsuSummon);
const net::After onTime(+[](const SP_UI_TIME_SETTING& time) {
  if (time._i32Index == 0) companions::changed.tell();  // it is over: nobody is in use any more
});
const net::Reply onQuickSlot(ReceiveSinsuQuickSlot), onScrap(ReceiveSinsuScrap);

// --- anybody's on the field

void ReceiveSinSuAppearNew(const SP_SinSu_Appear_New& come) {
  const Clickable* whose = FieldObjectManage::find(come.dwOwnerFieldunique);
  Log::log("SP_SinSu_Appear_New  : {} / {} / {}", whose ? whose->GetName() : fmt::format("{}", come.dwOwnerFieldunique),
           come.iRealIndex, come.iSkinIndex);
  const int shown = come.iSkinIndex != 0 ? come.iSkinIndex : come.iRealIndex;
  const auto* row = come.iRealIndex != 0 ? beasts().GetTextdata(shown) : nullptr;
  const int models = row ? int(row->strSinSu_Model.size()) : 0;
  for (int slot = 0; slot < 3; ++slot) {
    const bool walks = slot < models;
    FieldObjectManage::AddApply_SinSu(walks ? come.iRealIndex : 0, walks ? come.iSkinIndex : 0, come.dwOwnerFieldunique,
                                      slot, SinsuType::ShowType);
  }
  if (PC* owner = FieldObjectManage::as<PC>(come.dwOwnerFieldunique); owner && owner->showSinsu)
    owner->ClearSetSummonSinSu();  // it is there, unseen
}
constexpr int walksBeside = 1, isTheBody = 2;
void ReceiveSinSuDisAppear(const SP_SinSu_DisAppear& gone) {
  if (gone.iType == isTheBody) FieldObjectManage::RevertCharTransform(gone.dwOwnerFieldunique, gone.iOriginPcindex);
  if (PC* owner = FieldObjectManage::as<PC>(gone.dwOwnerFieldunique); owner && gone.iType == walksBeside)
    owner->ClearSetSummonSinSu();
}
void ReceiveSinSuAppear(const SP_SinSu_Appear& come) {
  if (come.iType == isTheBody)
    FieldObjectManage::CharTransform(come.iSinSuID, come.i32AvatarSkinIndex, come.dwOwnerFieldunique, 0,
                                     PCGrade_4725K::Null);
}
const net::Handler onBeast(ReceiveSinSuAppearNew), onGone(ReceiveSinSuDisAppear), onBody(ReceiveSinSuAppear);
}  // namespace
