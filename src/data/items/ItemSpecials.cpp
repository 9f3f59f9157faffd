#include "data/items/TextData_ItemInfo.h"

// No table of special items is loaded yet.
bool _TextData_ItemInfo_New::CheckUseAddInfo(bool) const { return false; }
int _TextData_ItemInfo_New::CheckUniqueIndexUseSpecialTextData() const { return 0; }
SmallMap<int, int> _TextData_ItemInfo_New::addedEffects(int) const { return {}; }
std::string TextData_ItemInfo::questCaption(int) const { return "퀘스트 제공 "; }
