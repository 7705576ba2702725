/*
 * Tells a mission's narrative as a coroutine: first a random radio message, then the mission's
 * name in the journal. Two signals can begin it, the mission's own message and a narrative phase,
 * and both go through `Begin`, so a new narrative replaces the running one. When the campaign
 * starts its next battle, whatever is still being told is stopped.
 */
#include "game/missions/messages/MissionMessagePresenter.h"

#include "base/events/SignalBus.h"
#include "base/random/RandomUtility.h"
#include "engine/flow/Waits.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionMessageConfigurations.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/MissionMessageSignals.h"

namespace rooftop {

MissionMessagePresenter::MissionMessagePresenter(SignalBus& signals, const MissionMessageConfigurations& messages)
	: _signals(signals), _messages(messages),
	  _mission(signals.Subscribe<ShowMissionMessageSignal>([this](const ShowMissionMessageSignal& signal) {
		  // Missions without this flag are told only when a `ShowMissionNarrativeSignal` arrives.
		  if (signal.MissionInfo->ShowMissionNarrativeOnStart())
			  Begin(signal.MissionInfo);
	  })),
	  _phase(signals.Subscribe<ShowMissionNarrativeSignal>(
		  [this](const ShowMissionNarrativeSignal& signal) { Begin(signal.MissionInfo); })),
	  _nextMission(signals.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
		  if (signal.State == BattleLoopState::Started)
			  _narrative.Stop();
	  }))
{
}

void MissionMessagePresenter::Begin(std::shared_ptr<const IMissionInfo> mission)
{
	// Stopping first keeps two narratives from overlapping, say when both signals arrive for one
	// mission.
	_narrative.Stop();
	_narrative.Start(Tell(std::move(mission)));
}

// The mission is taken by value, so the coroutine holds it across the wait.
Flow<> MissionMessagePresenter::Tell(std::shared_ptr<const IMissionInfo> mission)
{
	// The cast also gives null for another kind of narrative or for none at all; then nothing is
	// told.
	const auto* narrative = dynamic_cast<const MessageMissionNarrativeConfig*>(mission->StartMissionNarrative());
	if (!narrative)
		co_return;
	const LocalizationId name = _messages.GetMessage(narrative->MissionNameId).Message;
	if (!narrative->MessageCategorySet.IsEmpty())
	{
		const MessageCategoryId& category = RandomUtility::GetRandom(narrative->MessageCategorySet);
		const MessageData& message = _messages.GetRandom(category, *RandomServiceProvider::GetDefault());
		_signals.Tell(WalkieTalkieMessageSignal{message.Author, message.Message, _messages.WalkieTalkieShowTime});
		// The journal waits until the radio message has had its time. Without categories it is
		// told at once.
		co_await Delay(_messages.WalkieTalkieShowTime);
		GlobalAudioPlayer::PlaySFX(message.AudioKey);
	}
	_signals.Tell(ShowMissionInJournalSignal{name, _messages.MissionTaskShowTime});
}

} // namespace rooftop
