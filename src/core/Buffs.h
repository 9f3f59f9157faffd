#pragma once
#include "engine/Precompiled.h"
#include "engine/base/Listeners.h"
#include "engine/draw/Painter.h"
#include "engine/scene/SceneObject.h"

// What an icon among the effects in force stands for.
enum class enum_SmallBuffType : int {
  None = 0,
  Buff,
  Dogam,
  Sujib,
  BuJeog,
  Sinsu,
  Sinsu_Collect,
  Munpa,
  PK_Rank,
  PK_ReMain,
  PK_GwangSal_Debuff,  // whatever does harm
  PK_Grade,
  EightStorn,
  WorldCastle,
  Reric,
  Transform,
  Transform_Collect,
  Gyeongmaek,
  Short,
  CharAblilty,
  ItemDogam,
  NpcDogam,
  SuhoSujib,
  TransSujib,
  SpecialSkill,
  PVPRank,
  MunPaLevelBuff,
  MunpaAuction,
  AwakeEffect_Always,
  AwakeEffect_OnAwake,
  WorldBangPa_Rank,
  ETC = 100
};

// What an effect in force shows of itself: as an icon, as a row, in detail.
class IBuff_Base {
 public:
  virtual ~IBuff_Base() = default;
  virtual Sprite GetSprite() const { return {}; }
  virtual Color GetColor() const { return colors::white; }  // of its picture
  virtual std::string GetName() const = 0;
  virtual std::string GetNameAndLevel() const { return GetName(); }
  virtual std::string GetExplain() const = 0;
  virtual std::string Get_BuffEffect() const { return GetExplain(); }  // a line for each stat
  virtual enum_SmallBuffType BuffType() const = 0;
  virtual int i32Index() const = 0;
  virtual bool bHasBuff() const = 0;                         // is it still in force?
  virtual bool bPassive() const { return false; }            // it has no time
  virtual float Get_EndTime() const { return 0; }            // on the clock of the buffs (TimeConvert)
  virtual float fNomarized_RemainTime() const { return 1; }  // from 0 at its beginning to 1 at its end
  std::string GetText_Time() const;                          // "-" when it is over
};

class TimedBuff : public IBuff_Base {
 public:
  float _fStartTime = 0, _fEndTime = 0;
  void lasts(float seconds);  // from now on
  float Get_EndTime() const override { return _fEndTime; }
  float fNomarized_RemainTime() const override;
};

// A row of the buff table that the server has put on a character. Icons and rows share it with the character, so it
// outlives its end; then it isn't active.
struct _TextData_BuffInfo;
class csBuff_ApplyInfo : public TimedBuff {
 public:
  int _i32BuffIndex = 0, _i32BuffLevel = 0;
  Ref<SceneObject> objEffect;  // what shows it on the character; the pool owns it
  bool _IsActive = true;

  Sprite GetSprite() const override;
  std::string GetName() const override;
  std::string GetNameAndLevel() const override;
  std::string GetExplain() const override;
  std::string Get_BuffEffect() const override;
  enum_SmallBuffType BuffType() const override;
  int i32Index() const override { return _i32BuffIndex; }
  bool bHasBuff() const override { return _IsActive; }

  const _TextData_BuffInfo* row() const;  // may be none
  bool IsBuff() const;                    // it does good
  bool IsSkillBuff() const;
  bool CleanDebuffCheck(int CleansLv) const;  // does a cleansing of this level take it away?
};

// The guardian beast whose effect the player has for a time; 0: none.
class csSinsu_ApplyInfo : public TimedBuff {
 public:
  int _i32SinsuIndex = 0;
  Sprite GetSprite() const override;
  std::string GetName() const override;
  std::string GetNameAndLevel() const override;
  std::string GetExplain() const override { return GetNameAndLevel(); }
  std::string Get_BuffEffect() const override;
  enum_SmallBuffType BuffType() const override { return enum_SmallBuffType::Buff; }
  int i32Index() const override { return _i32SinsuIndex; }
  bool bHasBuff() const override { return _i32SinsuIndex != 0; }
};

// The same for a transformation.
class csTransform_ApplyInfo : public TimedBuff {
 public:
  int _i32TransformIndex = 0;
  Sprite GetSprite() const override;
  std::string GetName() const override;
  std::string GetNameAndLevel() const override;
  std::string GetExplain() const override { return GetNameAndLevel(); }
  std::string Get_BuffEffect() const override;
  enum_SmallBuffType BuffType() const override { return enum_SmallBuffType::Buff; }
  int i32Index() const override { return _i32TransformIndex; }
  bool bHasBuff() const override { return _i32TransformIndex != 0; }
};

// What weakens a villain, by his rank; 0: he is none.
class csBuff_Villain : public IBuff_Base {
 public:
  int _i32Index = 0;
  Sprite GetSprite() const override;
  std::string GetName() const override;
  std::string GetExplain() const override;
  enum_SmallBuffType BuffType() const override { return enum_SmallBuffType::PK_GwangSal_Debuff; }
  int i32Index() const override { return _i32Index; }
  bool bHasBuff() const override { return _i32Index != 0; }
};

// What an item or a special skill has put on the player for a short time, and how long a killer's grade still counts.
class csSmallBuff : public TimedBuff {
 public:
  enum_SmallBuffType _Type{};
  int _i32Index = 0;
  Sprite _Sprite;
  std::string _strName;
  Color _Color;
  // Of `whole` seconds so many are left.
  csSmallBuff(enum_SmallBuffType type, int index, Sprite picture, std::string name, float whole, float left,
              Color color = colors::white);
  Sprite GetSprite() const override { return _Sprite; }
  Color GetColor() const override { return _Color; }
  std::string GetName() const override { return _strName; }
  std::string GetExplain() const override { return _strName; }
  enum_SmallBuffType BuffType() const override { return _Type; }
  int i32Index() const override { return _i32Index; }
  bool bHasBuff() const override;
};

// Icons and rows hold on to what they show.
using SharedBuff = std::shared_ptr<const IBuff_Base>;

// The player's own. The three records live as long as the program and change in place.
namespace PlayData {
std::vector<SharedBuff> appliedBuffs();  // from the buff table, in their order
std::vector<SharedBuff> smallBuffs();    // on the main screen's strip alone
extern Listeners<> buffsChanged;         // and what else is in force
extern State<csSinsu_ApplyInfo> SinsuInfo;
extern State<csTransform_ApplyInfo> TransformInfo;
extern State<csBuff_Villain> _VillainDebuff;
inline SharedBuff shared(const IBuff_Base& own) { return {SharedBuff(), &own}; }
}  // namespace PlayData

// How long the player's grade as a killer counts.
struct Buff_PKGrade_MYRemainTime {
  bool IsCurType = true;  // of the grade that he has; else of the grace before it
  int PkGrade = 0;        // 0: none
  float RemainTime = 0;   // milliseconds, as they came
  double endtime = 0;     // in real time
  void Set(bool isCurType, int pkGrade, float remainTime);
};
namespace GameMain {
extern State<::Buff_PKGrade_MYRemainTime> Buff_PKGrade_MYRemainTime;
}
