#pragma once
#include "engine/Precompiled.h"

// Marks on what makes a character grow: guardian beasts, transformations, eight stones, zodiac stones and tablets. New
// pieces stay marked, by class or grade, until the player has looked at them; a redraw is marked while its result
// waits.
namespace BadgeManager_New {
using NewPieces = OrderedMap<int, std::vector<int>>;
extern State<NewPieces> Dic_SuhoRank_SuhoIndex;
extern State<NewPieces> Dic_TransformRank_Index;
extern State<NewPieces> Dic_EightStorn_Index;
extern State<NewPieces> Dic_ZodiacStone_Index;
extern State<bool> _bisHasSuhoRedraw, _bisHasTransformRedraw, _bisHasEightStornRedraw, _bisHasZodiacStoneRedraw,
    _bisHasMapaeRedraw;
extern State<bool> BlackEightStone_On, WhiteEightStone_On;  // among the new eight stones is one of this colour

void Update_Suho_Redraw(bool IsOn);
void Update_Transform_Redraw(bool IsOn);
void Update_ZodiacStone_Redraw(bool IsOn);
void Update_Mapae_Redraw(bool IsOn);
void Update_EightStorn_Redraw(bool IsOn);  // on the zodiac stones' button

// Obtained, or gone.
void Reward_Suho(int iIndex, bool bIsAdd);
void TransformList_Update(const std::vector<int>& List_iIndex, bool bIsAdd);
void TransformList_Update(int iIndex, bool bIsAdd);
void EightStorn_Update(const std::vector<int>& List_iIndex, bool bIsAdd);
void EightStorn_Update(int iIndex, bool bIsAdd);
void ZodiacStone_Update(const std::vector<int>& List_iIndex, bool bIsAdd);
void ZodiacStone_Update(int iIndex, bool bIsAdd);
void EightStone_Update_After(bool NeedUIConUpdate);
void ZodiacStone_Update_After(bool NeedUIConUpdate);

// Looked at; the screens say so when they close.
void Update_Suho_BadgeOff(const std::vector<int>& Lst_SuhoIndex);
void Update_Transform_BadgeOff(const NewPieces& dic_Check_TransformIndex);
void Update_EightStorn_BadgeOff(const NewPieces& dic_Check_EightIndex);
void Update_ZodiacStone_BadgeOff(const NewPieces& dic_Check_ZodiacIndex);  // whole grades, whatever is listed
}  // namespace BadgeManager_New
