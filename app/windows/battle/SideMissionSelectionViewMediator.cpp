/*
 * Builds a card for each proposed mission chain and starts the mission of the card that the player
 * accepts. The cards are made in CanShow, whose result tells whether there is at least one to
 * offer. Accepting a card hides the window and keeps the started mission's flow in _begun.
 */
#include "app/windows/battle/SideMissionSelectionViewMediator.h"

#include "base/events/SignalBus.h"
#include "base/text/Format.h"
#include "game/core/IAssetDatabase.h"
#include "game/missions/IProposedSideMissionService.h"
#include "game/missions/ISideMissions.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "metagame/info/ProposedSideMissionChainInfo.h"

namespace rooftop {

// What the player is offered is chosen anew each time.
bool SideMissionSelectionViewMediator::CanShow()
{
	// Cards and their subscriptions are cleared together, so a repeated call leaves nothing of the
	// last offer behind.
	Window.Items.Clear();
	_cards.clear();
	_proposals.Generate();
	for (const ProposedSideMissionChainInfo& chain : _proposals.Get())
		AddCard(chain);
	return !Window.Items.IsEmpty();
}

void SideMissionSelectionViewMediator::AfterShow() { _signals.Tell(StopInGameTrackingSignal{}); }

void SideMissionSelectionViewMediator::AddCard(const ProposedSideMissionChainInfo& chain)
{
	const auto card = std::make_shared<SideMissionViewModel>();
	card->ChainId.Set(std::string(chain.ChainId.View()));
	card->ChainName.Set(chain.ChainLocalizedName);
	card->ChainDescription.Set(chain.ChainLocalizedDescription);
	// Index 2 of 3 reads "2/3"; a chain of a single mission gets no progress text.
	if (chain.MissionCount > 1)
		card->CurrentProgress.Set(Format("{0}/{1}", chain.MissionIndex, chain.MissionCount));
	card->BorderSprite.Set(_assets.GetSprite(chain.BorderSprite));
	card->ChainSprite.Set(_assets.GetSprite(chain.ChainSprite));
	card->ChainTypeNSprite.Set(_assets.GetSprite(chain.ChainTypeSprite));
	// Replay wins if both flags are set.
	card->CardType.Set(chain.Replay ? SideMissionCartType::Replay
		: chain.Continue            ? SideMissionCartType::Continue
									: SideMissionCartType::Base);
	_cards.push_back(card->Accept.Subscribe([this](const std::string& id) { Accept(id); }));
	Window.Items.Add(card);
}

void SideMissionSelectionViewMediator::Accept(const std::string& chain)
{
	if (!IsShown())
		return; // the player has tapped two cards at once
	Window.Hide.Execute();
	_begun.Start(_missions.StartMission(MissionChainId(chain)));
}

} // namespace rooftop
