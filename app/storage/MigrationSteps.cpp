/*
 * Brings saved games of older clients into the present form. MigrationSteps hands out a fixed
 * table in which a client version stands beside a plain function that changes the GameState in
 * place. The steps build on each other: a part that one adds may be demanded by a later one
 * through Part, which throws if it is absent, so the order of the table matters. Skins and skills
 * are copied from the heroes into sets of the whole game by ShareSkins and ShareSkills, which do
 * nothing once the set exists, so several steps may call them.
 */
#include "app/storage/MigrationSteps.h"

#include "base/ids/SceneId.h"
#include "base/maths/Saturate.h"
#include "base/random/NicknameGenerator.h"
#include "base/random/RandomServiceProvider.h"
#include "base/records/Copy.h"
#include "game/missions/IPortalMissionDatabase.h"
#include "metagame/config/Lookup.h"
#include "metagame/resources/Toxin.h"
#include "metagame/rules/rewards/ContentPack.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/state/AnalyticEventLogState.h"
#include "metagame/state/ArenaMissionProgressState.h"
#include "metagame/state/ArenaSetState.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/CharacterSkinSetState.h"
#include "metagame/state/DailyRewardSequenceSetState.h"
#include "metagame/state/DazuCampProgressState.h"
#include "metagame/state/EventMissionSetState.h"
#include "metagame/state/GadgetSetState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/HeroSquadState.h"
#include "metagame/state/InternalStatsState.h"
#include "metagame/state/InventoryState.h"
#include "metagame/state/MissionChainState.h"
#include "metagame/state/OfferSetState.h"
#include "metagame/state/PlayerState.h"
#include "metagame/state/PortalMissionProgressState.h"
#include "metagame/state/SideMissionProgressState.h"
#include "metagame/state/SkillSetState.h"
#include "metagame/state/TutorialProgressState.h"

namespace rooftop {

namespace {

// A part that every game has had since the oldest client.
template<class T>
T& Part(const Owned<T>& part)
{
	// Fails with the name from the record's description, so that the error tells which part is
	// missing, rather than dereferencing an empty pointer.
	if (!part)
		throw InvalidOperationException(Format("The saved game has no {0}.", DescriptionOf<T>()->Name));
	return *part;
}

template<class T>
void AddIfAbsent(Owned<T>& part)
{
	// A part that is there keeps its contents, so calling this again changes nothing.
	if (!part)
		part = New;
}

template<class T>
void AddAll(List<Owned<T>>& list, const List<Owned<T>>& added)
{
	// The items are copied, so the list they come from keeps its own and both can be changed
	// apart.
	for (const T& item : Records(added))
		list.Add(CopyOf(item));
}

auto Heroes(const GameState& game)
{
	return Records(Part(game.CharacterSet).Characters);
}

// Null if the game has no such hero, so callers have to test the answer. A game without a
// CharacterSet throws instead.
CharacterState* FindHero(const GameState& game, CharacterId id)
{
	return FindFirst(Part(game.CharacterSet).Characters, &CharacterState::Id, id);
}

// Only ever lowers the level: with a limit of 16, level 20 becomes 16, while 16 and 9 stay as they
// are.
void LimitCampaignLevel(GameState& game, int level)
{
	CampaignProgressState& campaign = Part(game.CampaignProgress);
	if (campaign.CurrentLevel <= level)
		return;
	// The flag belongs to the level that was completed before the cut, so it can't stay true for
	// the new position.
	campaign.IsLastCompletedLevelBoss = false;
	campaign.CurrentLevel = level;
}

void ResetSideMissionChain(GameState& game)
{
	// Both are cleared together, so that the side missions don't go on naming a chain whose state
	// has been reset.
	Part(game.MissionChainState) = {};
	Part(game.SideMissionProgress).CurrentMissionChainId = {};
}

// Skins and skills used to stand in each hero.
void ShareSkins(GameState& game)
{
	// An existing set means that the skins were shared before. Going on would add each of them a
	// second time.
	if (game.SkinSet)
		return;
	game.SkinSet = New;
	for (CharacterState& hero : Heroes(game))
	{
		// A hero without skins of its own keeps the SelectedSkin it has.
		if (!hero.SkinSet)
			continue;
		AddAll(game.SkinSet->Skins, hero.SkinSet->Skins);
		hero.SelectedSkin = hero.SkinSet->SelectedSkin;
	}
}

void ShareSkills(GameState& game)
{
	// As with the skins, the set itself is the sign that this was done, so it must not be created
	// elsewhere before the old skills are copied.
	if (game.SkillSet)
		return;
	game.SkillSet = New;
	for (CharacterState& hero : Heroes(game))
	{
		AddAll(game.SkillSet->Skills, hero.Skills);
		AddAll(game.SkillSet->TemporarySkills, hero.TemporarySkills);
		// Skills of gadgets go into the same list as those of the heroes, while temporary skills
		// keep a list of their own.
		if (hero.GadgetSet)
			for (const GadgetState& gadget : Records(hero.GadgetSet->Gadgets))
				AddAll(game.SkillSet->Skills, gadget.Skills);
	}
}

void RenameDefaultSkin(const Migration& migration)
{
	CharacterState* hero = FindHero(migration.Game, CharacterId::VuvaVor);
	if (!hero)
		return;
	const CharacterSkinId defaultSkin("vuvavor_default");
	// Any id that contains "default" counts, so several old spellings end up as the one new id.
	auto isDefault = [](CharacterSkinId skin) { return skin.View().find("default") != std::string_view::npos; };
	// Works on the hero's own skins, so it has to come before ShareSkins, which copies the ids as
	// they are then.
	CharacterSkinSetState& skins = Part(hero->SkinSet);
	if (isDefault(skins.SelectedSkin))
		skins.SelectedSkin = defaultSkin;
	for (CharacterSkinState& skin : Records(skins.Skins))
		if (isDefault(skin.Id))
			skin.Id = defaultSkin;
}

void AddPortalsAndNickname(const Migration& migration)
{
	GameState& game = migration.Game;
	// The next step in the table demands this part and would throw without it.
	AddIfAbsent(game.PortalMissionProgress);
	Part(game.Player).Nickname = NicknameGenerator::GeneratePlayerNickname(*RandomServiceProvider::GetDefault());
	game.IsNewFeatureScreenShown = false;
}

void CountSideMissionsAndPortals(const Migration& migration)
{
	SideMissionProgressState& sideMissions = Part(migration.Game.SideMissionProgress);
	sideMissions.LevelsCompleted = sideMissions.CurrentLevel;

	PortalMissionProgressState& portals = Part(migration.Game.PortalMissionProgress);
	// Turns a count into the index of the last one: 7 activated missions give 6, and none gives
	// -1.
	const int last = SaturatedSubtract(portals.ActivatedMissionsCount, 1);
	const int count = static_cast<int>(migration.Portals.Get(SceneId("New-York_4x_Test_China")).size());
	// Missions repeat after `count`, so the index wraps: with 3 missions, 6 % 3 is 0. An index of
	// -1 stays -1 there, as the remainder keeps the sign in C++. An empty list would mean a
	// division by zero, so the index is then left unwrapped.
	portals.LastActivatedMissionIndex = count > 0 ? last % count : last;
}

void ShowNewFeatures(const Migration& migration)
{
	migration.Game.IsNewFeatureScreenShown = false;
}

void RepeatHeroSelection(const Migration& migration)
{
	List<TutorialSequenceId>& completed = Part(migration.Game.TutorialProgress).CompletedSequences;
	// Forgets that the sequence was completed. If it never was, the list stays as it is.
	auto selection = std::ranges::find(completed, TutorialSequenceId::SelectCharacterAlternative);
	if (selection != completed.end())
		completed.TakeAt(static_cast<int>(selection - completed.begin()));
}

void AddArenasAndToxin(const Migration& migration)
{
	GameState& game = migration.Game;
	AddIfAbsent(game.ArenaMissionProgress);
	if (InventoryState& inventory = Part(game.Inventory); !inventory.Toxin)
		inventory.Toxin = Make<Toxin>(0);
	LimitCampaignLevel(game, 16);
	// Unlike the arena progress above, these two are replaced even if they exist, so earlier
	// portal and camp progress is lost here.
	game.PortalMissionProgress = New;
	game.DazuCampProgress = New;
	ResetSideMissionChain(game);
	game.IsNewFeatureScreenShown = false;
}

void InsertCampaignLevel(const Migration& migration)
{
	CampaignProgressState& campaign = Part(migration.Game.CampaignProgress);
	// Levels behind the second move up to make room for the new one, so that the player goes on at
	// the same mission. Levels 1 and 2 aren't affected.
	if (campaign.CurrentLevel > 2)
		CountUp(campaign.CurrentLevel);
}

void AddArenaOfRuved(const Migration& migration)
{
	GameState& game = migration.Game;
	AddIfAbsent(game.ArenaSet);
	List<Owned<ArenaState>>& arenas = game.ArenaSet->ArenaStates;
	const ArenaId ruved("Ruved");
	// An arena that is already listed keeps its own count. Otherwise it takes over the count of
	// ArenaMissionProgress, which an earlier step has added to games that lacked it.
	if (!FindFirst(arenas, &ArenaState::ArenaId, ruved))
	{
		ArenaState& arena = *arenas.Add(Make<ArenaState>());
		arena.ArenaId = ruved;
		arena.CompletedMissionsCount = Part(game.ArenaMissionProgress).CompletedMissionsCount;
	}
	LimitCampaignLevel(game, 22);
	game.DazuCampProgress = New;
	ResetSideMissionChain(game);
	game.IsNewFeatureScreenShown = false;
}

void AddInterstitialTimes(const Migration& migration)
{
	auto& times = Part(migration.Game.InternalStats).LastInterstitialShowTime;
	// Absent and empty differ here: only an absent log is replaced, and recorded times are kept.
	if (times.IsAbsent())
		times = Empty;
}

void AddInterstitialCounts(const Migration& migration)
{
	auto& counts = Part(migration.Game.InternalStats).InterstitialShowCount;
	if (counts.IsAbsent())
		counts = Empty;
}

void RemoveCampaignLevels(const Migration& migration)
{
	CampaignProgressState& campaign = Part(migration.Game.CampaignProgress);
	// Level 17 becomes 15, while 14 and lower stay. The limits of 16 and 22 in earlier steps use
	// the numbering before this change, so the order of these steps can't be swapped.
	if (campaign.CurrentLevel > 14)
		campaign.CurrentLevel -= 2;
	ResetSideMissionChain(migration.Game);
}

// Looks for an accepted offer first, then for the skin among the heroes' own sets. These still
// hold it after ShareSkins, which copies and doesn't move.
bool BoughtSkinOfRuved(const GameState& game)
{
	const auto& accepted = Part(game.OfferSet).AcceptLog;
	if (accepted.Contains(OfferId("Offer_Skin_Ruved_Full")) || accepted.Contains(OfferId("Offer_Skin_Ruved_Lite")))
		return true;
	return std::ranges::any_of(Heroes(game), [](const CharacterState& hero) {
		return hero.SkinSet
			&& FindFirst(hero.SkinSet->Skins, &CharacterSkinState::Id, CharacterSkinId("ruved_premium"));
	});
}

// Who bought a skin of Ruved gets the hero too.
void GiveRuved(const Migration& migration)
{
	GameState& game = migration.Game;
	// Stands before the test, so that games without such a skin get the shared set too.
	ShareSkins(game);
	if (!BoughtSkinOfRuved(game))
		return;

	ShareSkills(game); // where the hero's skills go
	const ContentPack pack(ContentPackId("content_pack_shop_skin_ruved_offer"), migration.ContentPacks,
		*RandomServiceProvider::GetDefault());
	migration.Contents.ApplyContent(ContentsOf(pack.DropContent()));

	List<Owned<HeroSquadMemberState>>& squad = Part(game.HeroesSquad).Members;
	// The hero may be in the squad already, and must not be listed twice.
	if (!FindFirst(squad, &HeroSquadMemberState::CharacterId, CharacterId::Ruved))
		(*squad.Add(Make<HeroSquadMemberState>())).CharacterId = CharacterId::Ruved;
}

void AddOfferLogAndEvents(const Migration& migration)
{
	auto& shown = Part(migration.Game.OfferSet).ShowLog;
	if (shown.IsAbsent())
		shown = Empty;
	AddIfAbsent(migration.Game.EventMissionSet);
	// Does nothing for games that just took GiveRuved. It serves those saved by a client between
	// the two steps, which skip that one.
	ShareSkins(migration.Game);
}

// Needs the shared SkinSet, which the steps before have made by now. The selected skin is only
// changed if the brown one was found among the shared skins.
void ReplaceBrownVaru(GameState& game)
{
	const CharacterSkinId brown("varu_default_brown");
	const CharacterSkinId green("varu_default_green");
	List<Owned<CharacterSkinState>>& skins = Part(game.SkinSet).Skins;
	auto isBrown = [&](const Owned<CharacterSkinState>& skin) { return skin && skin->Id == brown; };
	auto found = std::ranges::find_if(skins, isBrown);
	if (found == skins.end())
		return;

	// The index is worked out before the list changes, since removing an item would make the
	// iterator invalid.
	skins.TakeAt(static_cast<int>(found - skins.begin()));
	(*skins.Add(Make<CharacterSkinState>())).Id = green;
	if (CharacterState* varu = FindHero(game, CharacterId::Varu); varu && varu->SelectedSkin == brown)
		varu->SelectedSkin = green;
}

void AddDailyRewardsAndSkills(const Migration& migration)
{
	GameState& game = migration.Game;
	game.IsNewFeatureScreenShown = true;
	ReplaceBrownVaru(game);

	AddIfAbsent(game.DailyRewardSequenceSet);
	// Added without looking for an existing weekly sequence, so this step must run just once on a
	// game.
	auto& weekly = *game.DailyRewardSequenceSet->DailyRewardSequences.Add(Make<DailyRewardSequenceState>());
	weekly.DailyRewardSequenceId = DailyRewardSequenceId::Weekly;
	weekly.IsFirstEnter = false;

	ShareSkills(game);
}

void AddEventLog(const Migration& migration)
{
	AddIfAbsent(migration.Game.AnalyticEventLog);
}

void AddBattlePass(const Migration& migration)
{
	// Gives the part its two sequences, free and premium, which carry nothing but their id at
	// first.
	AddIfAbsent(migration.Game.BattlePassState);
	for (BattlePassSequenceId id : {BattlePassSequenceId::Free, BattlePassSequenceId::Premium})
		(*migration.Game.BattlePassState->BattlePassSequences.Add(Make<BattlePassSequenceState>()))
			.BattlePassSequenceId = id;
}

// Must stay sorted by version. A game saved by 3.41.13, for example, starts with
// RemoveCampaignLevels and takes everything below it.
constexpr MigrationStep Steps[] = {
	{{3, 37, 10}, &RenameDefaultSkin},
	{{3, 38, 0}, &AddPortalsAndNickname},
	{{3, 38, 1}, &CountSideMissionsAndPortals},
	{{3, 39, 5}, &ShowNewFeatures},
	{{3, 39, 80}, &RepeatHeroSelection},
	{{3, 40, 0}, &AddArenasAndToxin},
	{{3, 40, 10}, &InsertCampaignLevel},
	{{3, 41, 0}, &AddArenaOfRuved},
	{{3, 41, 10}, &AddInterstitialTimes},
	{{3, 41, 13}, &AddInterstitialCounts},
	{{3, 41, 15}, &RemoveCampaignLevels},
	{{3, 42, 11}, &GiveRuved},
	{{3, 42, 20}, &AddOfferLogAndEvents},
	{{3, 42, 30}, &AddDailyRewardsAndSkills},
	{{3, 43, 0}, &AddEventLog},
	{{3, 44, 0}, &AddBattlePass},
};

} // namespace

std::span<const MigrationStep> MigrationSteps()
{
	// The table has static storage, so the span stays valid for as long as the program runs.
	return Steps;
}

} // namespace rooftop
