/*
 * Declares the mediator that listens for missions to show in the journal for as long as it lives,
 * not just while its window is shown.
 */
#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/missions/MissionsJournalPopupViewModel.h"

namespace rooftop {

class IAssetDatabase;
class ICurrentMissionInfoProvider;
class IWindowProvider;
class SignalBus;
struct IndicatorSetConfig;
struct ShowMissionInJournalSignal;

// Tells the player which mission begins.
class MissionsJournalPopupViewMediator final : public WindowMediator<MissionsJournalPopupViewModel>
{
public:
	MissionsJournalPopupViewMediator(IWindowModelsFactory& windows, IWindowProvider& views, SignalBus& game,
		const ICurrentMissionInfoProvider& missions, const IAssetDatabase& assets,
		const IndicatorSetConfig& indicators);

private:
	void ShowMission(const ShowMissionInJournalSignal& signal);

	const ICurrentMissionInfoProvider& _missions;
	const IAssetDatabase& _assets;
	const IndicatorSetConfig& _indicators;
	// Stays the last member: it's then set up after the references that its handler uses, and
	// released before them.
	Subscription _showMission;
};

} // namespace rooftop
