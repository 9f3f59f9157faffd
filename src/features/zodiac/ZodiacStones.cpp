#include "features/zodiac/ZodiacStones.h"

#include "core/Counts.h"
#include "core/Growth.h"
#include "features/draws/synthesis/SynthesisPanel.h"
#include "features/zodiac/UICon_ZodiacStone.h"
#include "net/Handler.h"
#include "net/packets/Transforms.h"
#include "ui/Helpers.h"
#include "world/sound/SoundService.h"

namespace {
const TextData_ZodiacStoneInfo& stones() { return TextDataHolder::GetTextData_ZodiacStoneInfo(); }
std::vector<int>& places() {
  std::vector<int>& all = GameMain::_list_Zodiac_RegistData;
  all.resize(zodiac::signs + 1);
  return all;
}
}  // namespace

const _TextData_ZodiacStoneInfo* zodiac::row(int stone) { return stones().m_dicTextData_ZodiacStoneInfo.find(stone); }
int zodiac::held(int stone) { return cardKind(GachaType::ZODIAC).held(stone); }
int zodiac::setIn(int place) { return places().at(size_t(place)); }
bool zodiac::isSet(int stone) {
  const std::vector<int>& all = places();
  return stone != 0 && std::find(all.begin(), all.begin() + signs, stone) != all.begin() + signs;
}
Array<int32_t, 12> zodiac::best() {
  Array<int32_t, 12> all;
  for (int grade = 6; grade > 0; --grade)
    for (const auto* stone : stones().GetZodiacIndexWithRank(grade))
      if (stone->iType >= 1 && stone->iType <= signs && all[size_t(stone->iType - 1)] == 0)
        all[size_t(stone->iType - 1)] = stone->iIndex;
  return all;
}
OrderedMap<int, ZodiacEffectData> zodiac::blessings(int grade) { return stones().GetZodiacGahoEffWithRank(grade); }

// --- requests

void NetworkMain::RegistZodiacStone(int type, int index) {
  Log::log("CP_EQUIP_ZODIACSTONE : {}", index);
  request(UILock::EquipZodiacStone, CP_EQUIP_ZODIACSTONE{.i32EquipType = type, .i32EquipZodiacStone = index});
}
void NetworkMain::AllAutoEquipZodiacStone(const Array<int32_t, 12>& index) {
  Log::log("CP_ALL_EQUIP_ZODIACSTONE : {}", fmt::join(index, ", "));
  request(UILock::AutoEquipZodiacStone, CP_ALL_EQUIP_ZODIACSTONE{.i32EquipZodiacStone = index});
}
void NetworkMain::SynthesisZodiac(std::span<const int> stones) {
  Log::log("CP_ZodiacStone_Combine : ");
  CP_ZODIACSTONE_COMBINE wish;
  std::copy_n(stones.begin(), std::min(stones.size(), wish.i32CombineIndex.size()), wish.i32CombineIndex.begin());
  request(UILock::EquipZodiacStone, wish);
}

// --- what the server says

namespace {
void ReceiveZodiacStone(const SP_ZODIACSTONE& one) {
  const CardKind& kind = cardKind(GachaType::ZODIAC);
  if (one.i32Count < 0 || !zodiac::row(one.i32Index)) return;
  kind.change(one.i32Index, countOf(one.i32Count) - kind.held(one.i32Index));
  if (auto* screen = shown<UICon_ZodiacStone>()) screen->draw();
}

// Into the twelve places. Gives those that hold another stone now.
std::vector<int> take(const Array<int32_t, 12>& stones) {
  std::vector<int> fresh;
  for (int place = 0; place < zodiac::signs; ++place) {
    const int stone = zodiac::row(stones[size_t(place)]) ? stones[size_t(place)] : 0;
    if (std::exchange(places()[size_t(place)], stone) != stone && stone != 0) fresh.push_back(place);
  }
  return fresh;
}
void ReceiveZodiacEquip(const SP_EQUIP_ZODIACSTONE& answer) {
  if (answer.i32Result != 0) return;
  const std::vector<int> fresh = take(answer.i32EquipZodiacStone);
  const int blessing = answer.i32BonusZodiacStone;
  const bool blessed = std::exchange(places()[zodiac::blessing], blessing) != blessing && blessing != 0;
  if (!fresh.empty() || blessed) GameMain::SoundEffect("Sound_Twelve_Equip", false, true);
  if (auto* screen = shown<UICon_ZodiacStone>()) screen->showSet(fresh, blessed);
}
void ReceiveZodiacStoneAllAutoEquip(const SP_ALL_EQUIP_ZODIACSTONE& answer) {
  take(answer.i32EquipZodiacStone);
  if (auto* screen = shown<UICon_ZodiacStone>()) screen->InfoCon->AllAutoEquipResult();
}
void ReceiveZodiacSynthesisResult(const SP_ZODIACSTONE_COMBINE& answer) {
  if (answer.i32Result != 0) Log::log("십이지패 합성 실패. 결과 인덱스: {}", answer.i32Result);
  draws::combined(GachaType::ZODIAC, answer.i32Result, answer.i32CombineIndex);
}
const net::Handler onStone(ReceiveZodiacStone);
const net::Reply onSet(ReceiveZodiacEquip), onAllSet(ReceiveZodiacStoneAllAutoEquip),
    onCombined(ReceiveZodiacSynthesisResult);
}  // namespace
