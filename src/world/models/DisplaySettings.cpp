#include "world/models/DisplaySettings.h"

#include "core/PlayData.h"

bool isModelShown(MODEL_TYPE type) { return type != MODEL_TYPE::PET || !PlayData::_IsSinsu; }

State<int> PlayData::_IsNPCModel = starts(1, Life::Run), PlayData::_IsPCModel = starts(1, Life::Run),
           PlayData::_IsSinsuModel = starts(1, Life::Run), PlayData::_IsHorseModel = starts(1, Life::Run);

bool isModelDrawn(MODEL_TYPE type) {
  switch (type) {
    case MODEL_TYPE::NPC: return PlayData::_IsNPCModel != 0;
    case MODEL_TYPE::PC: return PlayData::_IsPCModel != 0;
    case MODEL_TYPE::PET: return PlayData::_IsSinsuModel != 0;
    case MODEL_TYPE::HORSE:
    case MODEL_TYPE::FLAG: return PlayData::_IsHorseModel != 0;
    default: return true;
  }
}
