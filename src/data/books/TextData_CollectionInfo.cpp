#include "data/books/TextData_CollectionInfo.h"

#include "data/TableRegistry.h"

EMPTY_TABLE(TextData_CollectionInfo, GetTextData_CollectionInfo)

std::string TextData_CollectionInfo::GetStatName(int iStat) const {
  switch (iStat) {
    case 1: return "최대 체력 ";
    case 2: return "최대 도력 ";
    case 3: return "무게증가 ";
    case 4: return "근거리공격력 ";
    case 5: return "원거리공격력 ";
    case 6: return "도술공격력 ";
    case 7: return "근거리방어력 ";
    case 8: return "도술방어력 ";
    case 51: return "경험치 획득률 ";
    case 52: return "체력 회복률 ";
    case 53: return "도력 회복률 ";
    default: return {};
  }
}
