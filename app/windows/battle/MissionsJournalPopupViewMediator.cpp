/*
 * Puts a record into the journal when the signal for it arrives. The signal brings the name and
 * the duration, while the icon and its colour come from the indicator type of the current mission,
 * so that mission must be known by the time the signal is sent.
 */
#include "app/windows/battle/MissionsJournalPopupViewMediator.h"

#include "base/events/SignalBus.h"
#include "game/core/IAssetDatabase.h"
#include "game/core/TryTo.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IndicatorSetConfig.h"
#include "game/missions/JournalIcon.h"
#include "game/missions/MissionProviders.h"
#include "game/signals/MissionMessageSignals.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

MissionsJournalPopupViewMediator::MissionsJournalPopupViewMediator(IWindowModelsFactory& windows,
	IWindowProvider& views, SignalBus& game, const ICurrentMissionInfoProvider& missions, const IAssetDatabase& assets,
	const IndicatorSetConfig& indicators)
	: WindowMediator(windows), _missions(missions), _assets(assets), _indicators(indicators),
	  _showMission(game.Subscribe<ShowMissionInJournalSignal>([this](const ShowMissionInJournalSignal& signal) {
		  // An error while the record is put together stays in here and doesn't reach whoever sent
		  // the signal.
		  TryTo("show a mission in the journal", [&] { ShowMission(signal); }); // the mission begins all the same
	  }))
{
	views.GetPopup<MissionsJournalPopupViewModel>(true); // a mission may begin before the popup is first shown
}

void MissionsJournalPopupViewMediator::ShowMission(const ShowMissionInJournalSignal& signal)
{
	const std::shared_ptr<const IMissionInfo> mission = _missions.CurrentMissionInfo();
	// Without a current mission there is no indicator type to choose an icon by, so no record is
	// shown.
	if (!mission)
		return;
	const IndicatorType type = mission->IndicatorType();
	Window.ShowRecord.Execute({
		.MissionIcon = _assets.GetSprite(JournalIconOf(type)),
		.IconColor = _indicators.Get(type).IconColor,
		.Name = signal.Name,
		.VisibilityDuration = signal.ShowDuration,
	});
}

} // namespace rooftop
