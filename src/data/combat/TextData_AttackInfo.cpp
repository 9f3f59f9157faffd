#include "data/combat/TextData_AttackInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_NormalAtkEffectInfo", TextData_AttackInfo, GetTextData_AttackInfo)

bool TextData_AttackInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    _TextData_AttackInfo x;
    r >> x._iAttack_Index >> x._bAttack_Shot >> x._strAttack_EffectName >> x._strAttack_EffectDelay >>
        x._strAttack_HitEffectDelay >> x._strAttack_SoundDelay >> x._strAttack_SoundName >> x._strAttack_CriSoundName >>
        x._strAttack_HitSoundName >> x._strAttack_HitEffect >> x._strAttack_CriHitEffect >> x._strAttack_ShotEffect;
    r.add(_dicTextData_AttackInfo, x._iAttack_Index, std::move(x));
  });
}
