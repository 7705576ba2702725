/*
 * Checks the mission sections of the game config for gaps and for values that contradict each
 * other. CheckMissions is the entry; it walks the sections and hands arenas to CheckArena and
 * CheckGoals and events to CheckEvent. Both arena paths reach CheckWhenGiven, which compares the
 * level that a screen or a skin goal states with the level at which the arena gives the reward.
 * Findings go to the shared ConfigCheck, as requirements or as advice.
 */
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/conditions/IConditionConfig.h"
#include "metagame/config/missions/ArenaConfig.h"
#include "metagame/config/missions/ArenaSetConfig.h"
#include "metagame/config/missions/CampaignConfig.h"
#include "metagame/config/missions/CarChaseMissionConfig.h"
#include "metagame/config/missions/DazuCampMissionConfig.h"
#include "metagame/config/missions/EncounterMissionConfig.h"
#include "metagame/config/missions/EventMissionSetConfig.h"
#include "metagame/config/missions/PortalMissionConfig.h"
#include "metagame/config/progress/IGoalConfig.h"
#include "metagame/config/settings/ResourceViewConfig.h"
#include "metagame/config/settings/TextNotificationConfig.h"
#include "metagame/config/skins/CharacterSkinUnlockerSetConfig.h"
#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"
#include "metagame/config/world/SuitcaseConfig.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/ResourceContent.h"

namespace rooftop {

namespace {

// The screens after a fight show the first reward, a resource by the arena's own picture.
void CheckRewards(const List<Owned<IContent>>& rewards, const ArenaSetConfig& arenas, ConfigCheck& check)
{
	check.NotEmpty(rewards);
	for (const IContent& reward : Records(rewards))
	{
		auto* content = dynamic_cast<const ResourceContent*>(&reward);
		// Dereferences content, so it may run only for a ResourceContent. The condition below
		// tests content first, which also lets other kinds of reward pass without a picture.
		auto shows = [&](const ResourceViewConfig& view) {
			return view.Resource && view.Resource->IsMatch(*content->Resource);
		};
		check.Require(!content || FindFirst(arenas.ResourceViews, shows), reward,
			"ResourceViews has no picture for this.");
	}
}

// What the arena's screen and the goals of skins say of a reward must be true.
void CheckWhenGiven(const IContent& reward, const ArenaConfig& arena, const int& told, ConfigCheck& check)
{
	if (!arena.RewardConfig)
		return;
	// Takes the first entry in list order that holds a matching reward, which need not be the
	// lowest level. DefaultReward isn't searched.
	const ArenaLevelRewardConfig* given = FindFirst(arena.RewardConfig->ArenaRewardConfigs, [&](const ArenaLevelRewardConfig& level) {
		return FindFirst(level.Rewards, [&](const IContent& content) { return content.IsMatch(reward); });
	});
	// If a screen says 3 and the arena gives the reward at 5, the advice names level 5. A reward
	// that no level entry holds passes, but the message is built even then, hence the 0 for a null
	// given.
	check.Advise(!given || given->ArenaLevel == told, told, Format("The arena gives this at level {0}.", given ? given->ArenaLevel : 0));
}

// Only skins whose goal is to complete this arena matter; the casts and the search drop the
// others. The skin is wrapped in a temporary content to be matched against the arena's rewards,
// with the goal's Target as the level told.
void CheckGoals(const CharacterSkinUnlockerSetConfig& unlockers, const ArenaConfig& arena, ConfigCheck& check)
{
	for (const ICharacterSkinUnlockerConfig& unlocker : Records(unlockers.Items))
		if (const auto* byGoal = dynamic_cast<const CharacterSkinGoalUnlockerConfig*>(&unlocker))
			if (const auto* goal = dynamic_cast<const CompleteArenaGoalConfig*>(byGoal->Goal.Get()))
				if (std::ranges::find(goal->IncludeArenaIds, arena.ArenaId) != goal->IncludeArenaIds.end())
					CheckWhenGiven(CharacterSkinContent(unlocker.CharacterSkinId), arena, goal->Target, check);
}

void CheckArena(const ArenaConfig& arena, const ArenaSetConfig& arenas, ConfigCheck& check)
{
	check.Part(arena.NeedArenaLoadCondition);
	check.Part(arena.ArenaAvailabilityCondition);
	check.Part(arena.RewardConfig, [&](const ArenaRewardConfig& rewards) {
		CheckRewards(rewards.DefaultReward, arenas, check);
		check.Advise([&] { check.Unique(rewards.ArenaRewardConfigs, &ArenaLevelRewardConfig::ArenaLevel); });
		for (const ArenaLevelRewardConfig& level : Records(rewards.ArenaRewardConfigs))
			CheckRewards(level.Rewards, arenas, check);
	});
	check.Part(arena.ArenaViewConfig, [&](const ArenaViewConfig& view) {
		check.NotEmpty(view.ContentItemView);
		check.Require(view.ProgressBarCount > 0, view.ProgressBarCount, "The bar needs a length.");
		// Starts at 0 so that the first reward needs level 1 or more, then holds the level of the
		// previous one. Levels 1, 3, 3 fail at the last, since 3 isn't greater than 3.
		int level = 0;
		for (const IArenaContentItemViewInfo& reward : view.ContentItemView)
		{
			check.Require(reward.LevelRequired > level, reward, "The levels of the rewards must rise from 1 on.");
			check.Part(reward.Content, [&](const IContent& content) { CheckWhenGiven(content, arena, reward.LevelRequired, check); });
			level = reward.LevelRequired;
		}
		// By now level is that of the last reward. A bar of 5 with a last reward at 7 gets the
		// advice; without rewards level is still 0.
		check.Advise(view.ProgressBarCount >= level, view.ProgressBarCount, Format("The bar ends before the reward of level {0}.", level));
	});
}

void CheckEvent(const EventMissionConfig& event, ConfigCheck& check)
{
	check.Part(event.LevelRewardSetConfig, [&](const EventMissionLevelRewardSetConfig& rewards) {
		// GetRewards falls back to this list for a level without an entry.
		check.NotEmpty(rewards.DefaultReward);
		// GetRewards takes the first match, so with two entries for level 3 the second is never
		// used. This is advice and not a requirement.
		check.Advise(
			[&] { check.Unique(rewards.LevelRewardConfigs, &EventMissionLevelRewardConfig::EventMissionLevel); });
	});
	check.Advise([&] {
		check.Unique(event.EventMissionLevelViewSetConfig, &EventMissionLevelViewConfig::EventMissionLevel);
	});
}

} // namespace

void CheckMissions(const GameConfig& config, ConfigCheck& check)
{
	check.Part(config.Campaign, [&](const CampaignConfig& campaign) {
		check.NotEmpty(campaign.CampaignChainOverrideSet);
		check.Define(campaign.CampaignChainOverrideSet, &CampaignChainOverrideConfig::CampaignMissionChainId);
	});
	check.Part(config.EncounterMissionConfig, [&](const EncounterMissionConfig& encounters) {
		// EncounterMissionConfiguration keys a map by this type, so it can hold only one distance
		// for each.
		check.Unique(encounters.SkipConfig, &EncounterMissionSkipConfig::CampaignMissionType);
	});
	check.Part(config.DazuCampMission, [&](const DazuCampMissionConfig& camps) {
		// Rarity::None, the default of the field, fails as well unless a suitcase has it.
		check.Require(FindFirst(config.SuitcaseConfig, &SuitcaseConfig::SuitcaseRarity, camps.SuitcaseRarity),
			camps.SuitcaseRarity, "There is no suitcase of this rarity.");
	});
	check.Part(config.PortalMission, [&](const PortalMissionConfig& portals) {
		check.Part(portals.ActivationNotificationConfig);
	});
	check.Part(config.CarChaseMissionConfig);
	check.Part(config.ArenaSet, [&](const ArenaSetConfig& arenas) {
		check.Define(arenas.Items, &ArenaConfig::ArenaId);
		check.Unique(arenas.Items, &ArenaConfig::ArenaSceneId, ConfigCheck::Another::Ignored);
		for (const ArenaConfig& arena : Records(arenas.Items))
		{
			CheckArena(arena, arenas, check);
			// The section of skins may be absent, and then there are no goals to compare.
			if (config.CharacterSkinUnlockerSet)
				CheckGoals(*config.CharacterSkinUnlockerSet, arena, check);
		}
	});
	check.Part(config.EventMissionSet, [&](const EventMissionSetConfig& events) {
		check.Define(events.Items, &EventMissionConfig::EventMissionId);
		for (const EventMissionConfig& event : Records(events.Items))
			CheckEvent(event, check);
	});
}

} // namespace rooftop
