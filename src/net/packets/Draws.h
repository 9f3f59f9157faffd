/*
 * Carries draw results, stored redraws and synthesis. A redraw list is fetched in portions by
 * start index, and one entry is then acted on through its own request. Counts and slot arrays are
 * fixed in size, so readers must respect those bounds.
 */
#pragma once
// Draws, redraws and synthesis.
#include "net/packets/Shared.h"

struct STRUCT_REDRAWINFO {
  int32_t iIndex = 0;
  int32_t iGrade = 0;
  int32_t iItemIndex = 0;
  int32_t iDrawCount = 0;
  int32_t iTimestamp = 0;  // time limit
  int32_t iNew = 0;        // 1 while unseen
};

struct SP_Random : Packet<PROTOCOL::SM_RANDOM> {
  int32_t iGroup = 0;
  int32_t iCSID = 0;
  int32_t iRedraw = 0;
  int32_t iReversal = 0;
  Array<int32_t, 11> RandomIDX;

  // The kind of draw that a product of the cash shop stands for; draws define it.
  static int GetGachaType(int iCSIndex);
};

struct CP_REDRAW : Packet<PROTOCOL::CM_REDRAW> {
  int32_t iActionType = 0;
  int32_t iType = 0;
  int32_t iRedrawUnique = 0;
};

struct SP_REDRAW : Packet<PROTOCOL::SM_REDRAW> {
  int32_t iResult = 0;
  int32_t iActionType = 0;
  int32_t iType = 0;
  int32_t iRedrawIndex = 0;
  int32_t iItemIndex = 0;
};

struct CP_REDRAWLIST : Packet<PROTOCOL::CM_REDRAW_LIST> {
  int32_t iType = 0;
  // A reply has room for 48 entries, so a longer list takes further requests with another start:
  // 100 entries need three replies.
  int32_t iStartIndex = 0;
};

struct SP_REDRAWLIST : Packet<PROTOCOL::SM_REDRAW_LIST> {
  int32_t iType = 0;
  int32_t iCount = 0;
  // Bound any loop by 48 as well as by iCount, since the declaration does not tie the two
  // together.
  Array<STRUCT_REDRAWINFO, 48> stRedrawList;
};

struct CP_SYNTHESIS_FULLSTACK_REQUSET : Packet<PROTOCOL::CM_SYNTHESIS_FULLSTACK_REQUEST> {
  int32_t i32RewardType = 0;
  int32_t i32RewardGrade = 0;
};

struct SP_SYNTHESIS_FULLSTACK_REQUSET : Packet<PROTOCOL::SM_SYNTHESIS_FULLSTACK_REQUEST> {
  int32_t i32Result = 0;
  int32_t i32Type = 0;
};

struct CP_SYNTHESIS_FULLSTACK_COUNT : Packet<PROTOCOL::CM_SYNTHESIS_FULLSTACK_COUNT> {
  int32_t i32Type = 0;
};

struct SP_SYNTHESIS_FULLSTACK_COUNT : Packet<PROTOCOL::SM_SYNTHESIS_FULLSTACK_COUNT> {
  int32_t i32Type = 0;
  Array<int32_t, 3> i32Count;
  // Has the same three positions as i32Count; if one array is reordered or lengthened, the other
  // has to follow.
  Array<int32_t, 3> i32TradeCount;
};
