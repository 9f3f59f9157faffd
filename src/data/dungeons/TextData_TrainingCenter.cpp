#include "data/dungeons/TextData_TrainingCenter.h"

#include "data/TableRegistry.h"
#include "data/settings/TextData_Define.h"

TABLE("Vovadu_Training", TextData_TrainingCenter, GetTextData_TrainingCenter)

namespace {
constexpr uint32_t highestGrade = 10;

void readPoint(TableRow& r, int& x, int& y) {
  const std::vector<int> point = readNumbers(r.take());
  if (point.size() < 2) r.fail("a position needs x and y");
  x = point[0];
  y = point[1];
}
}  // namespace

bool TextData_TrainingCenter::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_TrainingCenter x;
    r >> x.Int32_Training_Index >> translated(x.String_Training_Name) >> x._costType >> x.Int32_Training_Scale >>
        x.Int32_Training_MapID;
    readPoint(r, x.Int32_Training_PosX, x.Int32_Training_PosY);
    r >> x.Int32_Training_AuctionGroup;
    readPoint(r, x.Int32_Training_EntrancePosX, x.Int32_Training_EntrancePosY);
    r >> x.Int32_Training_WarpCost;
    r.add(m_dicTextData_TrainingCenter, x.Int32_Training_Index, std::move(x));
  });
}

int TextData_TrainingCenter::GetStatByGrade(uint32_t _UInt32Grade, int _Int32StatType) const {
  if (_UInt32Grade < 1 || _UInt32Grade > highestGrade || _Int32StatType < 1 || _Int32StatType > 4) return 0;
  if (_UInt32Grade == highestGrade) return 5;
  // From 2 2 2 2 each grade raises one stat more, in turn.
  const int raises = int(_UInt32Grade) - 1;
  return 2 + raises / 4 + (_Int32StatType <= raises % 4);
}

int TextData_TrainingCenter::GetStatByGrade_New(int i32TranningIndex, uint32_t _UInt32Grade, int _Int32StatType) const {
  if (_Int32StatType < 1 || _Int32StatType > 5 || _UInt32Grade < 1 || _UInt32Grade > highestGrade) return 0;
  const auto* ground = m_dicTextData_TrainingCenter.find(i32TranningIndex);
  if (!ground) return 0;
  const auto& settings = TextDataHolder::GetTextData_Define()._STranningDetailBit;
  const std::vector<EachLevelBaseStat>* levels = nullptr;
  if (ground->_costType == enum_CostType::Coin) levels = &settings._List_EachLevelBaseStat_Money;
  if (ground->_costType == enum_CostType::Gold) levels = &settings._List_EachLevelBaseStat_Gold;
  if (!levels) return 0;
  if (levels->size() < _UInt32Grade) {
    Log::error("TextData_TraningCenter _ GetStatByGrade_New _Error : ListDataSet.Count < _UInt32Grade / {} / {}",
               i32TranningIndex, _UInt32Grade);
    return 0;
  }
  const EachLevelBaseStat& stat = (*levels)[_UInt32Grade - 1];
  switch (_Int32StatType) {
    case 1: return stat._i32Him;
    case 2: return stat._i32_Con;
    case 3: return stat._i32_Min;
    case 4: return stat._i32_Mastery;
    default: return 0;
  }
}

void TextData_TrainingCenter::forgetPlayer() {
  m_dicData_TrainingCenterList.clear();
  m_Data_TrainingCenterDetail = {};
  m_Data_TrainingCenterAution = {};
}
