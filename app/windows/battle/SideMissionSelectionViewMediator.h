#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/missions/SideMissionSelectionViewModel.h"

namespace rooftop {

class IAssetDatabase;
class IProposedSideMissionService;
class ISideMissionService;
class SignalBus;
struct ProposedSideMissionChainInfo;

// The player picks a card, and its mission begins. Without a card the window stays away.
class SideMissionSelectionViewMediator final : public WindowMediator<SideMissionSelectionViewModel>
{
public:
	SideMissionSelectionViewMediator(IWindowModelsFactory& windows, IProposedSideMissionService& proposals,
		ISideMissionService& missions, const IAssetDatabase& assets, SignalBus& signals)
		: WindowMediator(windows), _proposals(proposals), _missions(missions), _assets(assets), _signals(signals) {}

private:
	bool CanShow() override;
	void AfterShow() override;
	void AddCard(const ProposedSideMissionChainInfo& chain);
	void Accept(const std::string& chain);

	IProposedSideMissionService& _proposals;
	ISideMissionService& _missions;
	const IAssetDatabase& _assets;
	SignalBus& _signals;
	std::vector<Subscription> _cards;
	Flows _begun; // goes on when the window hides
};

} // namespace rooftop
