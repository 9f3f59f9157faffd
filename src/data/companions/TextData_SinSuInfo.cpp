#include "data/companions/TextData_SinSuInfo.h"

#include "core/Beasts.h"
#include "core/TableHooks.h"
#include "data/TableRegistry.h"
#include "ui/Toasts.h"

TABLE("Vovadu_SinSuInfo", TextData_SinSuInfo, GetTextData_SinSuInfo)

namespace {
void readEffects(TableRow& r, std::vector<class_SinSuEff>& effects) {
  for (int pair = 0; pair < 8; ++pair) {
    class_SinSuEff effect;
    r >> effect.iStat >> effect.iVer;
    if (effect.iStat == 0) continue;
    // A stat that is named again counts twice, with its newer value.
    const auto known = std::find_if(effects.begin(), effects.end(), [&](auto& e) { return e.iStat == effect.iStat; });
    if (known != effects.end()) known->iVer = effect.iVer;
    if (effect.iVer >= 1) effects.push_back(effect);
  }
}
}  // namespace

bool TextData_SinSuInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_SinSuInfo x;
    r >> x.iSinSu_Index >> translated(x.strSinSu_Name) >> x.strSinSu_Icon >> x.strSinSu_FileName;
    r.skip();
    for (int model = 0; model < 3; ++model)
      if (const auto name = r.take(); !name.empty() && name != "0") x.strSinSu_Model.emplace_back(name);
    r >> x.iSinSu_Class;
    readEffects(r, x.List_SinSuEff);
    r >> x.iSinSu_Broadcast >> x.iSinSu_AttackType;
    r.add(m_dicTextData_SinSuInfo, x.iSinSu_Index, x);
    m_dicTextData_Each_SinSuInfo[x.iSinSu_Index].add(0, m_dicTextData_SinSuInfo.find(x.iSinSu_Index));
  });
}

const _TextData_SinSuInfo* TextData_SinSuInfo::GetTextdata(int i32SinsuIndex, int) const {
  return m_dicTextData_SinSuInfo.find(i32SinsuIndex);
}

bool TextData_SinSuInfo::IsRedrawRank(int index) const {
  const auto* beast = GetTextdata(index);
  return beast && beast->iSinSu_Class > 3;
}

TextData_SinSuInfo::Effects TextData_SinSuInfo::GetRealSinSuEff(int i32Sinsuindex, int, int,
                                                                float ValueMultiple) const {
  Effects effects;
  if (const auto* beast = GetTextdata(i32Sinsuindex))
    for (const class_SinSuEff& effect : beast->List_SinSuEff)
      effects.push_back({effect.iStat, int(std::ceil(float(effect.iVer) * ValueMultiple))});
  return effects;
}

TextData_SinSuInfo::Stats TextData_SinSuInfo::GetSuhoEffect(std::span<const int> MainSuhoId, std::span<const int>,
                                                            std::span<const int> SubSuhoId,
                                                            std::span<const int>) const {
  Effects all;
  const auto append = [&](int beast, float share) {
    const Effects effects = GetRealSinSuEff(beast, 0, 0, share);
    all.insert(all.end(), effects.begin(), effects.end());
  };
  for (int beast : MainSuhoId) append(beast, 1);
  for (int beast : SubSuhoId) append(beast, 0.5f);
  return Convert_ListSinsuEff_To_Dic_Item_GetStr_Diff(all);
}

TextData_SinSuInfo::Stats TextData_SinSuInfo::Convert_ListSinsuEff_To_Dic_Item_GetStr_Diff(const Effects& effects) {
  Stats stats;
  for (const class_SinSuEff& effect : effects)
    if (!stats.add(effect.iStat, {effect.iStat, effect.iVer, 0})) stats.at(effect.iStat).AddStat(effect.iVer);
  return stats;
}

namespace {
struct GrowMessage {
  int bits;
  const char* key;
};
template <class... Reason>
constexpr int bitsOf(Reason... reason) {
  return (0 | ... | (1 << int(reason)));
}

void tellFirst(int result, std::initializer_list<GrowMessage> messages) {
  for (const GrowMessage& message : messages)
    if (result & message.bits) return toast(translation(message.key));
}

// The content keeps one row a beast. Only where it knows steps does it know a last one; else the server decides.
bool isFullyGrown(const OrderedMap<int, const _TextData_SinSuInfo*>* steps, const SinSuData* held) {
  return steps && held && steps->size() > 1 && !steps->contains(held->_i32Starts + 1);
}

// Why a beast can't grow, in either way: by stars or by experience.
template <class Reason>
int obstacles(const TextData_SinSuInfo& table, int beast, Reason fullyGrown, std::span<const Reason> except) {
  const auto* steps = table.m_dicTextData_Each_SinSuInfo.find(beast);
  const SinSuData* held = GameMain::dicSinSu_HoldData.find(beast);
  int result = 0;
  if (!held) result |= bitsOf(Reason::NotHasSuho);
  if (!steps) result |= bitsOf(Reason::NoneSuhoTextdata);
  if (isFullyGrown(steps, held)) result |= bitsOf(fullyGrown);
  for (Reason reason : except) result &= ~bitsOf(reason);
  return result;
}
}  // namespace

int TextData_SinSuInfo::CheckCanGrowStar(int SuhoId, int, std::span<const e_CheckCanGrowStar> except) const {
  return obstacles(*this, SuhoId, e_CheckCanGrowStar::MaxStar, except);
}
int TextData_SinSuInfo::CheckCanGrowEXP(int SuhoId, std::span<const e_CheckCanGrowEXp> except) const {
  return obstacles(*this, SuhoId, e_CheckCanGrowEXp::FullStar, except);
}

int TextData_SinSuInfo::bHasSuho() const {
  if (const auto me = field::MyCharacterNow())
    for (int beast : me->summonedBeasts)
      if (m_dicTextData_Each_SinSuInfo.contains(beast)) return beast;
  return 0;
}

void TextData_SinSuInfo::ErrorMsg_CheckCanGrowStar(int result) {
  using enum e_CheckCanGrowStar;
  Log::log("GameMain - ErrorMsg_CheckCanGrowStar - Result {}", result);
  tellFirst(result, {{bitsOf(NoneSuhoTextdata, NoneItemTextdata), "UI.SINSUINFO.ERROR.MSG.1"},
                     {bitsOf(NotHasSuho), "UI.SINSUINFO.ERROR.MSG.2"},
                     {bitsOf(MaxStar), "UI.SINSUINFO.ERROR.MSG.3"},
                     {bitsOf(NotEnughExp), "UI.SINSUINFO.ERROR.MSG.4"},
                     {bitsOf(NotEnughItem), "UI.SINSUINFO.ERROR.MSG.5"}});
}

void TextData_SinSuInfo::ErrorMsg_CheckCanGrowEXP(int result) {
  using enum e_CheckCanGrowEXp;
  Log::log("GameMain - ErrorMsg_CheckCanGrowEXP - Result {}", result);
  tellFirst(result, {{bitsOf(FullEXP), "UI.SINSUINFO.ERROR.MSG.6"},
                     {bitsOf(FullStar), "UI.SINSUINFO.ERROR.MSG.3"},
                     {bitsOf(NoneSuhoTextdata), "UI.SINSUINFO.ERROR.MSG.1"},
                     {bitsOf(NotHasSuho), "UI.SINSUINFO.ERROR.MSG.2"}});
}
