/*
 * Holds event names as compile-time constants, each with the same text as its identifier, so that
 * callers use a name the compiler checks and the text stands in one place. Being constexpr static
 * members, they are inline and need neither a definition in a .cpp nor an object of the struct.
 * The views point to string literals, which last as long as the program, so they can be copied and
 * kept.
 */
#pragma once

#include <string_view>

namespace rooftop {

// The names under which the analytics services know the game's events, misspelt ones included.
struct AnalyticEvent
{
	static constexpr std::string_view AdWatched = "AdWatched";
	static constexpr std::string_view AdWatchTriggered = "AdWatchTriggered";
	static constexpr std::string_view AdWatchPaid = "AdWatchPaid";
	static constexpr std::string_view AdWatchFailed = "AdWatchFailed";
	static constexpr std::string_view AdLoaded = "AdLoaded";
	static constexpr std::string_view AdLoadFailed = "AdLoadFailed";
	// The 10 and the first day are only text here; a condition with other numbers would need
	// another name to stay true.
	static constexpr std::string_view Watched10RewardedInFirstDay = "Watched10RewardedInFirstDay";
	static constexpr std::string_view LevelStarted = "LevelStarted";
	// Completed and Failed are names of their own, not one name with a result; encounters, camps,
	// portals, stages and event missions below do the same.
	static constexpr std::string_view LevelCompleted = "LevelCompleted";
	static constexpr std::string_view LevelFailed = "LevelFailed";
	static constexpr std::string_view LevelAccepted = "LevelAccepted";
	static constexpr std::string_view CutSceneStarted = "CutSceneStarted";
	static constexpr std::string_view CutSceneSkipped = "CutSceneSkipped";
	static constexpr std::string_view GeneratorDestroyed = "GeneratorDestroyed";
	// Easily confused with SkinUnlocked below, and either compiles.
	static constexpr std::string_view SkillUnlocked = "SkillUnlocked";
	static constexpr std::string_view HeroUnlocked = "HeroUnlocked";
	// Has an s after Ad, unlike AdWatched above; the compiler accepts one for the other, so a
	// mix-up goes unnoticed.
	static constexpr std::string_view AdsWatchedOptimization = "AdsWatchedOptimization";
	// Graffiti pair Completed with Marked, while loot boxes and dwarfs below pair Opened with
	// Marked.
	static constexpr std::string_view LocationGraffitiCompleted = "LocationGraffitiCompleted";
	static constexpr std::string_view LocationGraffitiMarked = "LocationGraffitiMarked";
	static constexpr std::string_view LocationLootboxOpened = "LocationLootboxOpened";
	static constexpr std::string_view LocationLootboxMarked = "LocationLootboxMarked";
	static constexpr std::string_view LocationDwarfOpened = "LocationDwarfOpened";
	static constexpr std::string_view LocationDwarfMarked = "LocationDwarfMarked";
	static constexpr std::string_view HeroSenseUsed = "HeroSenseUsed";
	static constexpr std::string_view GameLoaded = "GameLoaded";
	static constexpr std::string_view ControlGroup = "ControlGroup";
	// Stands apart from the other Level names without effect: the constants have no numbers, so
	// their order means nothing.
	static constexpr std::string_view LevelRestarted = "LevelRestarted";
	static constexpr std::string_view GoodPerformanceDetected = "GoodPerformanceDetected";
	static constexpr std::string_view EncounterPoint404 = "EncounterPoint404";
	static constexpr std::string_view BlockingTutorialStarted = "BlockingTutorialStarted";
	static constexpr std::string_view BlockingTutorialCompleted = "BlockingTutorialCompleted";
	static constexpr std::string_view DebugPanelVisibilityChanged = "DebugPanelVisibilityChanged";
	// Heroes is plural here, but Skin and Gadget are singular in their screens' names.
	static constexpr std::string_view HeroesScreenOpened = "HeroesScreenOpened";
	static constexpr std::string_view SkinAvailable = "SkinAvailable";
	static constexpr std::string_view SkinScreenOpened = "SkinScreenOpened";
	static constexpr std::string_view SkinUnlocked = "SkinUnlocked";
	static constexpr std::string_view SkinChanged = "SkinChanged";
	static constexpr std::string_view SkinScreenTapped = "SkinScreenTapped";
	static constexpr std::string_view GadgetScreenOpened = "GadgetScreenOpened";
	static constexpr std::string_view GadgetEquipped = "GadgetEquipped";
	static constexpr std::string_view GadgetUpgradeScreenOpened = "GadgetUpgradeScreenOpened";
	static constexpr std::string_view ProgressionScreenOpened = "ProgressionScreenOpened";
	static constexpr std::string_view ProgressionLevelAchieved = "ProgressionLevelAchieved";
	static constexpr std::string_view ProgressionRewardClaimed = "ProgressionRewardClaimed";
	static constexpr std::string_view GadgetUpgraded = "GadgetUpgraded";
	// Has no Started partner, and ends in the whole of BlockingTutorialCompleted, so a search for
	// that text finds both.
	static constexpr std::string_view WebSwingBlockingTutorialCompleted = "WebSwingBlockingTutorialCompleted";
	static constexpr std::string_view ButtonPressed = "ButtonPressed";
	static constexpr std::string_view SkillUsed = "SkillUsed";
	static constexpr std::string_view EncounterActivated = "EncounterActivated";
	static constexpr std::string_view EncounterAccepted = "EncounterAccepted";
	static constexpr std::string_view EncounterSkipped = "EncounterSkipped";
	static constexpr std::string_view EncounterFailed = "EncounterFailed";
	static constexpr std::string_view EncounterCompleted = "EncounterCompleted";
	// Camps have no Activated or Skipped, which encounters have.
	static constexpr std::string_view CampAccepted = "CampAccepted";
	static constexpr std::string_view CampFailed = "CampFailed";
	static constexpr std::string_view CampCompleted = "CampCompleted";
	static constexpr std::string_view ChatStarted = "ChatStarted";
	// Finished, where levels and missions have Completed.
	static constexpr std::string_view ChatFinished = "ChatFinished";
	static constexpr std::string_view SideMissionReached = "SideMissionReached";
	static constexpr std::string_view OpenAppFromNotification = "OpenAppFromNotification";
	static constexpr std::string_view CashFlow = "CashFlow";
	static constexpr std::string_view SupporterGiftOpened = "SupporterGiftOpened";
	static constexpr std::string_view SupporterGiftReady = "SupporterGiftReady";
	// One p in the identifier and in the text, though HeroBoxDropped below has two. A corrected
	// text would be a different event to the services.
	static constexpr std::string_view SuitcaseDroped = "SuitcaseDroped";
	static constexpr std::string_view SuitcaseVanished = "SuitcaseVanished";
	// Start, not Started as in the other names; the text has to stay as it is.
	static constexpr std::string_view InstantMoneyStart = "InstantMoneyStart";
	static constexpr std::string_view ShopScreenOpened = "ShopScreenOpened";
	static constexpr std::string_view PortalAccepted = "PortalAccepted";
	static constexpr std::string_view PortalCompleted = "PortalCompleted";
	static constexpr std::string_view PortalFailed = "PortalFailed";
	static constexpr std::string_view HeroBoxDropped = "HeroBoxDropped";
	// Apart from ArenaEntered, so that an attempt and an entry can be told from each other.
	static constexpr std::string_view ArenaTriedToEnter = "ArenaTriedToEnter";
	static constexpr std::string_view ArenaEntered = "ArenaEntered";
	static constexpr std::string_view StageStarted = "StageStarted";
	static constexpr std::string_view StageCompleted = "StageCompleted";
	static constexpr std::string_view StageFailed = "StageFailed";
	// Doesn't begin with Arena, so a filter by that prefix misses it.
	static constexpr std::string_view PlayerLeftArena = "PlayerLeftArena";
	static constexpr std::string_view InGameTracking = "InGameTracking";
	// As above, the 3 times and 72 hours are text and set no limit themselves.
	static constexpr std::string_view PlayerHasBeenInactive3TimesIn72Hours =
		"PlayerHasBeenInactive3TimesIn72Hours";
	static constexpr std::string_view SwitchingGraphicsSettings = "SwitchingGraphicsSettings";
	static constexpr std::string_view EventMissionCompleted = "EventMissionCompleted";
	static constexpr std::string_view EventMissionFailed = "EventMissionFailed";
	static constexpr std::string_view EventMissionStarted = "EventMissionStarted";
	static constexpr std::string_view EventMissionFightActivated = "EventMissionFightActivated";
	static constexpr std::string_view OfferShown = "OfferShown";
	static constexpr std::string_view OfferClosed = "OfferClosed";
	static constexpr std::string_view DailyRewardAvailable = "DailyRewardAvailable";
	static constexpr std::string_view DailyRewardScreenOpened = "DailyRewardScreenOpened";
	// Keeps Screen in the name, unlike ProgressionRewardClaimed above.
	static constexpr std::string_view DailyRewardScreenClaimed = "DailyRewardScreenClaimed";
	static constexpr std::string_view DailyRewardScreenClosed = "DailyRewardScreenClosed";
	// Spells Cashflow with a small f, unlike CashFlow above; comparisons that heed case see the
	// difference.
	static constexpr std::string_view Played1000sInSession1And15CashflowIn72H =
		"Played1000sInSession1And15CashflowIn72H";
	static constexpr std::string_view ProgressionCardPressed = "ProgressionCardPressed";
};

} // namespace rooftop
