/*
 * Registers the game's signal types on the signal bus of a container. DeclareSignals does it in
 * one pass: a few types through Declare, the large rest through DeclareOptional, and the unit
 * signals through a helper. It fires nothing and subscribes to nothing; that is left to code such
 * as GameSignalBus, which uses the bus with one of the types named here.
 */
#include "app/signals/SignalsBindingUtility.h"

#include "base/container/Container.h"
#include "game/analytics/WebSwingTutorialSignal.h"
#include "game/interactions/InteractionSignals.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/BattleScreenSignals.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/CheatSignals.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/EventMissionSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/HeroSenseSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/MissionMessageSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/NotificationSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/signals/SubtractUnitHealthSignal.h"
#include "game/signals/WaveSignals.h"
#include "game/units/UnitSignals.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/dailyrewards/DailyRewardCollectedSignal.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/gadgets/GadgetSignals.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/metrics/GameMetricSignal.h"
#include "metagame/rules/missions/ArenaSignals.h"
#include "metagame/rules/player/TutorialForceUpdateSignal.h"
#include "metagame/rules/skills/SkillSignals.h"
#include "metagame/rules/skins/SkinSignals.h"

namespace rooftop {

void SignalsBindingUtility::DeclareSignals(Container& container)
{
	// Held by reference, so the declarations land on the container's own bus and outlast this
	// method.
	SignalBus& bus = container.Signals();
	// These five are the ones that go through Declare. The blank line after them is the border
	// between the two kinds, so a new signal has to be put on the side whose rule it should
	// follow.
	bus.Declare<HeroSenseActivatedSignal>();
	bus.Declare<TutorialForceUpdateSignal>();
	bus.Declare<ActivateEnemiesIndicatorSignal>();
	bus.Declare<ActivateEnemyGroupIndicatorsSignal>();
	bus.Declare<DeactivateEnemyIndicatorsSignal>();

	// Each line declares the one type it names. Opposites such as GadgetEquippedSignal and
	// GadgetUnequippedSignal are types of their own and need a line each, and so does a new
	// signal, along with the header that defines it. No line uses the result of another.
	bus.DeclareOptional<CharacterSkillObtainedSignal>();
	bus.DeclareOptional<GadgetSkillObtainedSignal>();
	bus.DeclareOptional<GadgetObtainedSignal>();
	bus.DeclareOptional<GadgetEquippedSignal>();
	bus.DeclareOptional<GadgetUnequippedSignal>();
	bus.DeclareOptional<CharacterObtainedSignal>();
	bus.DeclareOptional<CharacterUnobtainedSignal>();
	bus.DeclareOptional<CharacterUpgradedSignal>();
	bus.DeclareOptional<CharacterSkinObtainedSignal>();
	bus.DeclareOptional<CharacterSkinUnlockedSignal>();
	bus.DeclareOptional<CharacterSkinSelectedSignal>();
	// No condition surrounds the cheat signals here or further down, so they are declared wherever
	// this method runs, just like the rest.
	bus.DeclareOptional<SetMissionCheatSignal>();
	bus.DeclareOptional<CreateDebugMissionCheatSignal>();
	bus.DeclareOptional<DestroyDebugMissionCheatSignal>();
	bus.DeclareOptional<SubtractUnitHealthSignal>();
	bus.DeclareOptional<ShowMissionIndicatorSignal>();
	bus.DeclareOptional<ShowCarChaseMissionIndicatorSignal>();
	bus.DeclareOptional<HideMissionIndicatorSignal>();
	bus.DeclareOptional<CampaignStateChangedSignal>();
	bus.DeclareOptional<ShowAlertSignal>();
	bus.DeclareOptional<HideAlertSignal>();
	bus.DeclareOptional<WalkieTalkieMessageSignal>();
	bus.DeclareOptional<ShowMissionInJournalSignal>();
	bus.DeclareOptional<SetActiveTimerPopupSignal>();
	bus.DeclareOptional<UpdateDeliveryProgressSignal>();
	bus.DeclareOptional<ClearDeliveryProgressSignal>();
	bus.DeclareOptional<ShowVignetteSignal>();
	bus.DeclareOptional<AnalyticEventSignal>();
	bus.DeclareOptional<WebSwingTutorialSignal>();
	bus.DeclareOptional<ShowMissionNarrativeSignal>();
	bus.DeclareOptional<ScannerEffectEndedSignal>();
	bus.DeclareOptional<OnBeginDestroyInteractableObjectSignal>();
	bus.DeclareOptional<OnSpawnedInteractableObjectSignal>();
	bus.DeclareOptional<UnitEnterToInteractionZoneSignal>();
	bus.DeclareOptional<UnitLeaveInteractionZoneSignal>();
	bus.DeclareOptional<InteractionWithObjectFailedSignal>();
	bus.DeclareOptional<InteractableObjectStateChangedSignal>();
	bus.DeclareOptional<HideNotificationsSignal>();
	// The unit signals are not listed here but declared by this function on the same bus. Look
	// there before adding one, so that it isn't declared in both places.
	DeclareUnitSignals(bus);
	bus.DeclareOptional<LoginCompleteSignal>();
	bus.DeclareOptional<SceneLoadStartedSignal>();
	bus.DeclareOptional<CampaignMissionCompleteStartSignal>();
	bus.DeclareOptional<CampaignMissionCompleteEndSignal>();
	bus.DeclareOptional<RevivePlayerFailSignal>();
	bus.DeclareOptional<CampaignMissionContinueSignal>();
	bus.DeclareOptional<SceneLoadFinishedSignal>();
	bus.DeclareOptional<TrySpawnEnvironmentSignal>();
	bus.DeclareOptional<MissionRestartSignal>();
	bus.DeclareOptional<MissionClearedSignal>();
	bus.DeclareOptional<CampaignMissionPreparedSignal>();
	bus.DeclareOptional<EncounterStatusChangedSignal>();
	bus.DeclareOptional<ForceSpawnEncounterSignal>();
	bus.DeclareOptional<EncounterAnalyticSignal>();
	bus.DeclareOptional<DazuCampAnalyticSignal>();
	bus.DeclareOptional<EncounterCompletedSignal>();
	bus.DeclareOptional<CampCompletedSignal>();
	bus.DeclareOptional<PortalMissionCompletedSignal>();
	bus.DeclareOptional<PortalMissionAnalyticSignal>();
	bus.DeclareOptional<ArenaMissionStartedSignal>();
	bus.DeclareOptional<ArenaMissionCompletedSignal>();
	bus.DeclareOptional<ArenaMissionFailSignal>();
	bus.DeclareOptional<ArenaMissionCompleteOptionSelectedSignal>();
	bus.DeclareOptional<ArenaExitedSignal>();
	bus.DeclareOptional<ArenaEnteredSignal>();
	bus.DeclareOptional<ArenaLeaveRequestedSignal>();
	bus.DeclareOptional<SetArenaMissionCheatSignal>();
	bus.DeclareOptional<SideMissionCompletedSignal>();
	bus.DeclareOptional<SideMissionFailedSignal>();
	bus.DeclareOptional<StopInGameTrackingSignal>();
	// GameSignalBus wraps each written metric in this signal and fires it, and its observers,
	// GameMetricController among them, are subscribed to the same type. The whole path of the
	// metrics hangs on this one type.
	bus.DeclareOptional<GameMetricSignal>();
	bus.DeclareOptional<PlayerDistrictChangedSignal>();
	bus.DeclareOptional<DistrictProgressionLevelChangedSignal>();
	bus.DeclareOptional<DistrictProgressionCounterExperienceEarnedSignal>();
	bus.DeclareOptional<DistrictProgressionExperienceChangedSignal>();
	bus.DeclareOptional<DistrictProgressionRewardCollectedSignal>();
	bus.DeclareOptional<BattlePassCounterExperienceEarnedSignal>();
	bus.DeclareOptional<BattlePassExperienceChangedSignal>();
	bus.DeclareOptional<BattlePassLevelChangedSignal>();
	bus.DeclareOptional<BattlePassRewardCollectedSignal>();
	bus.DeclareOptional<BattlePassPremiumActivatedSignal>();
	bus.DeclareOptional<ShowDistrictProgressionExperienceNotificationSignal>();
	bus.DeclareOptional<ShowBattlePassExperienceNotificationSignal>();
	bus.DeclareOptional<HighlightProgressionButtonSignal>();
	bus.DeclareOptional<HighlightBattlePassButtonSignal>();
	bus.DeclareOptional<PlayerDisableSignal>();
	bus.DeclareOptional<StartInfinityWavesSignal>();
	bus.DeclareOptional<StopInfinityWavesSignal>();
	bus.DeclareOptional<StartSingleWaveSignal>();
	bus.DeclareOptional<StopSingleWaveSignal>();
	bus.DeclareOptional<StartMissionAnalyticsSignal>();
	bus.DeclareOptional<StopMissionAnalyticsSignal>();
	bus.DeclareOptional<ShowMissionMessageSignal>();
	bus.DeclareOptional<PrepareCameraSignal>();
	bus.DeclareOptional<ReleaseInputSignal>();
	bus.DeclareOptional<CashFlowAnalyticSignal>();
	bus.DeclareOptional<SupporterGiftAnalyticSignal>();
	bus.DeclareOptional<CharacterSkinGoalChangedSignal>();
	// Declared apart from CharacterObtainedSignal above, as it is a type of its own despite the
	// similar name.
	bus.DeclareOptional<TemporaryCharacterObtainedSignal>();
	bus.DeclareOptional<EventMissionLevelCompletedSignal>();
	bus.DeclareOptional<EventMissionLevelFailedSignal>();
	bus.DeclareOptional<EventMissionLevelStartedSignal>();
	bus.DeclareOptional<ShowTextNotificationSignal>();
	bus.DeclareOptional<ShowProgressBarNotificationSignal>();
	bus.DeclareOptional<EnableHeroSenseObjectHighlightSignal>();
	bus.DeclareOptional<DisableHeroSenseObjectHighlightSignal>();
	bus.DeclareOptional<DailyRewardCollectedSignal>();
}

} // namespace rooftop
