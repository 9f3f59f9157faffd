#include "data/companions/TextData_SinsuCollect.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_SinSuSujibInfo", TextData_SinsuCollect, GetTextData_SinsuCollect)

bool TextData_SinsuCollect::ReadTextData(const Asset& asset) {
  Log::log("{}", asset.bytes);
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_SinsuCollect x;
    const auto index = readNumber<int>(r.take());
    if (!index) {
      const std::string whole = r.text();
      for (std::string_view cell : split(whole, "\t")) Log::log("{}", cell);
    }
    x._i32Index = index.value_or(-1);
    r >> x._i32Grade >> x._strCollectionSinsuName;
    std::array<int, 8> beasts;
    r >> beasts >> x._i32CollectionEffectIndex >> x._i32EffectStat;
    for (int beast : beasts)
      if (beast >= 1) x._List_SinsuCollection.push_back(beast);
    r.add(m_dicTextData_SinsuCollect, x._i32Index, std::move(x));
  });
}

std::vector<_TextData_SinsuCollect*> TextData_SinsuCollect::GetAllCollection_EachGrade(int i32Grade) {
  std::vector<_TextData_SinsuCollect*> sets;
  for (auto& [index, row] : m_dicTextData_SinsuCollect)
    if (row._i32Grade == i32Grade) sets.push_back(&row);
  return sets;
}

std::vector<std::string> TextData_SinsuCollect::Get_All_CollectEffect_EachGrade(int i32Grade) {
  if (m_dicTextData_SinsuCollect.contains(i32Grade)) dic_SuJibEff.clear();
  return {};
}

void TextData_SinsuCollect::forgetPlayer() {
  for (auto& [index, collection] : m_dicTextData_SinsuCollect) collection.bArchive = false;
}
