#include "features/books/Books.h"

#include "core/Collections.h"
#include "core/Items.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "engine/base/Lists.h"
#include "features/books/UICon_ItemBook.h"
#include "net/Handler.h"
#include "net/packets/Collections.h"
#include "ui/Helpers.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/hud/HudPanel.h"
#include "ui/items/Reward.h"
#include "world/sound/SoundService.h"

namespace {
TextData_ItemDogam& book() { return TextDataHolder::GetTextData_ItemDogam(); }
const auto& collections() { return TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo; }
const auto& places() { return TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item; }

template <class Words>
bool marked(const Words& words, int word, int bit) {
  return word >= 0 && size_t(word) < words.size() && (uint32_t(words[size_t(word)]) >> (bit % 32) & 1);
}
}  // namespace

const _TextData_SuJibInfo* books::collection(int index) { return collections().find(index); }
bool books::isFilled(int place) { return holds(GameMain::listSuJibAttain_Item, place); }
bool books::canRegister(int place) { return holds(GameMain::listSuJibRegisterable_Item, place); }
bool books::isComplete(int index) { return holds(GameMain::listSuJibAttain, index); }

// --- requests

void NetworkMain::GetDogamInfo() {
  Log::log("CM_DOGAM_LIST : ");
  SendPacket(CP_Dogam_List{});
  UIManager::UILock_Hold(UILock::GetDogamList);
}
void NetworkMain::DogamRegist(int type, int index, uint32_t unique) {
  request(UILock::DogamRegist, CP_DogamRegist{.iType = type, .iDogamID = index, .ui64ItemUnique = unique});
}
void NetworkMain::GetSuJibInfo() {
  Log::log("CM_SUJIB_LIST : ");
  SendPacket(CP_SuJib_List{});
  UIManager::UILock_Hold(UILock::GetSuJibList);
}

namespace {
State<int> asked = fresh;  // the place or the collection of the last request: its answer doesn't name it

struct Books : HudPanel {
  void OnWorldEntered() override {
    NetworkMain::GetSuJibInfo();
    NetworkMain::GetDogamInfo();
  }
};
HUD_PANEL(Books, "", 94)
}  // namespace
void NetworkMain::SuJibRegist(int type, int sid, uint64_t unique) {
  asked = sid;
  Log::log("CM_SUJIB_REGIST : {}/{} / {}", type, sid, unique);
  request(UILock::SuJibRegist, CP_SuJibRegist{.iType = type, .iSuJibID = sid, .iSujibUnique = int64_t(unique)});
}

// --- the item book

namespace {
void ReceiveDogamList(const SP_Dogam_List& list) {
  constexpr int all = 0, more = 1, moreToo = 2;
  if (list.iResult != all && list.iResult != more && list.iResult != moreToo) return;
  if (list.iResult == all) {
    book().dic_AttainDogam.clear();
    book().dic_AttainItemDogam.clear();
  }
  for (const auto& [index, entry] : book().dic_ItemDogam) {
    if (size_t(entry.iGroupCnt) >= list.dwAttainDogam.size()) continue;
    const bool registered = marked(list.dwAttainDogam, entry.iGroupCnt, entry.iBit);
    bool& known = book().dic_AttainDogam[index];
    bool& item = book().dic_AttainItemDogam[entry.iItemIndex];
    known = known || registered;
    item = registered || (item && list.iResult != all);  // of several entries the last one counts
  }
  book().DogamAbilitys();
  BadgeManager_New::SetDogamRegisterable_Item();
}

void registered(const std::vector<int>& entries) {
  for (const int index : entries) book().DogamRegist(index);
  book().DogamAbilitys();
  if (auto* screen = shown<UICon_ItemBook>()) screen->registered(entries);
}
void ReceiveDogamRegist(const SP_DogamRegist& reply) {
  if (failed(reply.iResult)) return;
  toastGood(tr("UI.DOGAM.REGIST.RESULT.MSG.1"));
  registered({reply.iDogamID});
  if (auto* screen = shown<UICon_ItemBook>()) screen->pick(0);  // back to what all of them give
  UIManager::Confirm_Win_StatReward(enum_StatRewardType::ItemDogam, reply.iDogamID, 0);
}
void ReceiveDogamRegistList(const SP_DOGAM_REGIST_BULK& reply) {
  if (failed(reply.i32Result)) return;
  std::vector<int> entries;
  OrderedMap<int, int> stats;
  for (const auto& [index, entry] : book().dic_ItemDogam) {
    if (!marked(reply.i32RegistBit, entry.iGroupCnt, entry.iBit)) continue;
    entries.push_back(index);
    stats[entry.iAbility] += entry.iStat;
  }
  std::vector<int> values;
  for (const auto& [stat, value] : stats) values.push_back(value);
  registered(entries);
  UIManager::Confirm_Win_StatReward(enum_StatRewardType::ItemDogam, stats.keys(), values);
}
const net::Reply onList(ReceiveDogamList), onRegistered(ReceiveDogamRegist), onManyRegistered(ReceiveDogamRegistList);
}  // namespace

// --- collections

namespace {
bool allFilled(const _TextData_SuJibInfo& collection) {
  return std::all_of(collection.List_SuJibItem.begin(), collection.List_SuJibItem.end(), books::isFilled);
}
void SetSuJibAttain() {
  GameMain::listSuJibAttain.clear();
  for (const auto& [index, collection] : collections())
    if (allFilled(collection)) GameMain::listSuJibAttain.push_back(index);
  BadgeManager_New::SetSuJibRegisterable_Item();
}

void ReceiveSuJibList(const SP_SuJib_List& list) {
  if (list.iResult != 0) return;
  constexpr int seasons = 5, wordsOfSeason = 50;
  GameMain::listSuJibAttain_Item.clear();
  for (const auto& [index, place] : places()) {
    const int word = place.iSuJibItem_SaveGroup, season = place.iType;
    if (season == 0 ? marked(list.dwAttainSuJib, word, place.iSuJibItem_SaveBit)
                    : season <= seasons &&
                          marked(list.dwSeasonSujib, (season - 1) * wordsOfSeason + word, place.iSuJibItem_SaveBit))
      GameMain::listSuJibAttain_Item.push_back(index);
  }
  SetSuJibAttain();
}

void giveReward(const _TextData_SuJibInfo& collection) {
  constexpr int items = 3, stats = 4;
  if (collection.iSujib_RewardType == stats)
    UIManager::Confirm_Win_StatReward(enum_StatRewardType::ItemSujib, collection.iSuJib_Index, 0);
  if (collection.iSujib_RewardType != items) return;
  std::vector<Reward> rewards;
  for (const auto& [item, count] : collection.dicSuJib_Reward) rewards.push_back(Reward::item(item, count));
  ui::announceRewards(tr("UI.ITEM_SUJIB.REGIST_SUCCESS"), tr("UI.ITEM_SUJIB.REGIST_SUCCESS_CONTENT"), rewards);
}
void ReceiveSuJibRegist(const SP_SuJibRegist& reply) {
  constexpr int one = 0, all = 1;
  if (failed(reply.iResult) || (reply.iType != one && reply.iType != all)) return;
  const auto* place = reply.iType == one ? places().find(asked) : nullptr;
  const auto* collection = books::collection(place ? place->iSuJibItem_SID : reply.iType == all ? int(asked) : 0);
  std::vector<int> filled;
  if (reply.iType == one) filled.push_back(asked);
  for (const int index : reply.iSuJibItemIndex)
    if (reply.iType == all && collection && holds(collection->List_SuJibItem, index)) filled.push_back(index);
  std::erase_if(filled, books::isFilled);
  for (const int index : filled) GameMain::listSuJibAttain_Item.push_back(index);
  if (collection && allFilled(*collection)) giveReward(*collection);
  SetSuJibAttain();
  GameMain::SoundEffect("Sound_Twelve_Equip", false, true);
  if (reply.iType == one) toastGood(tr("UI.ITEMBOOK.Sujib.MSG.2"));
  if (auto* screen = shown<UICon_ItemBook>()) screen->ItemSujib->filled(filled);
}
const net::Reply onCollections(ReceiveSuJibList), onFilled(ReceiveSuJibRegist);
}  // namespace
