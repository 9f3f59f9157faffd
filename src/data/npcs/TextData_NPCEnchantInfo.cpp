#include "data/npcs/TextData_NPCEnchantInfo.h"

#include "data/TableRegistry.h"

EMPTY_TABLE(TextData_NPCEnchantInfo, GetTextData_NPCEnchantInfo)
