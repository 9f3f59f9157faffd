// Whom the whole party is to attack. He may come and go: the mark waits for him.
#include "features/party/Target.h"

#include "features/party/Party.h"
#include "net/packets/Social.h"
#include "ui/framework/UIManager.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

void party::showTarget(const Clickable& one) {
  const bool marked = one.unique == uPartyTargetUnique && PartyState != ::PartyState::None && one.isAlive() &&
                      !GameMain::CheckPartyFieldUnique(one.unique);  // he may have joined it since
  if (const auto* pc = dynamic_cast<const PC*>(&one)) pc->plate->PartyTarget.shown(marked);
  if (const auto* npc = dynamic_cast<const NPC*>(&one)) npc->plate->PartyTarget.shown(marked);
}

void NetworkProcess::ReceivePartyTatget(const SP_Party_Target& news) {
  const Clickable* const there = FieldObjectManage::find(news.uUnique);
  const bool canBe = !there || ((there->myType == CharacterType::PC || there->myType == CharacterType::NPC) &&
                                !GameMain::CheckPartyFieldUnique(news.uUnique));
  party::uPartyTargetUnique = canBe ? news.uUnique : 0;
  FieldObjectManage::each(party::showTarget);
  if (news.bAnswer) UIManager::UILock_Off();
}
