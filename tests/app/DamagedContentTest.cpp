/*
 * Copies the content folder to a temporary place, damages its JSON documents there and compares
 * what is reported with what is expected. A Mistake describes one edit and the finding it must
 * cause. Tests hand lists of them to ExpectEachIsToldOnce, which makes the edits and counts the
 * findings, or to ExpectEachIsRefused, which does the same and then expects a real load of that
 * folder to fail. The edits of a list lie in the folder together, so none may disturb the path or
 * the finding of another.
 */
#include "app/composition/GameStart.h"
#include "base/Context.h"
#include "base/records/JsonNode.h"
#include "engine/Engine.h"
#include "engine/assets/ContentFolder.h"
#include "tests/ContentFindings.h"

#include <algorithm>
#include <fstream>
#include <unistd.h>

// Authors forget a line, misspell a name, or copy one. They are told the file, its line and the member, and each mistake once.

namespace fs = std::filesystem;
using namespace rooftop;
using testing::HasSubstr;

namespace {

// One edit of one document. Adding a case to a list below needs no other code.
struct Mistake
{
	// Relative to the content folder. It is also the beginning of the expected finding.
	const char* File;
	const char* Member; // a path; elements of lists are named by their number
	const char* Value;  // null to leave the member out
	// What follows "File:1: ". Only this much is compared, so it may stop before the finding ends,
	// as "There is none for the district" does.
	const char* Finding;
};

// GoogleTest makes a new fixture for each test, so each begins with an undamaged copy.
struct DamagedContentTest : testing::Test
{
	// Folder already has its value here, since members are initialized before the constructor's
	// body runs. The copy has no option to overwrite files, so the destructor must clear the
	// folder for the next test.
	DamagedContentTest() { fs::copy(FindContentFolder(), Folder, fs::copy_options::recursive); }
	~DamagedContentTest() override { fs::remove_all(Folder); }

	// Reads the whole document, changes one member and writes everything back through ToString.
	// That is why the expected line is 1, however deep the member lies.
	void Make(const Mistake& mistake) const
	{
		std::ifstream file(Folder / mistake.File);
		JsonNode document = JsonNode::Parse(std::string(std::istreambuf_iterator<char>(file), {}));
		JsonNode* parent = &document;
		std::string_view path = mistake.Member;
		// Each pass follows the name before the next dot and then drops it.
		// "Children.0.Position.y" goes through Children, 0 and Position, which leaves parent at
		// Position and path at "y". A name with slashes, such as "Offer/Cash/Amount", is a single
		// step.
		for (std::size_t dot; (dot = path.find('.')) != path.npos; path.remove_prefix(dot + 1))
			parent = &Find(*parent, path.substr(0, dot))->Value;
		// The parent is kept beside the member, because leaving the member out means erasing it
		// from the parent's list.
		const auto member = Find(*parent, path);
		// The value is JSON text, so a string brings its own quotes. Erasing an element of a list
		// moves those behind it up by one, which later mistakes in the same file must reckon with.
		if (mistake.Value)
			member->Value = JsonNode::Parse(mistake.Value);
		else
			parent->Members.erase(member);
		// The temporary stream closes at the end of this statement, so the next mistake in the
		// same file reads a complete document with this edit in it.
		std::ofstream(Folder / mistake.File) << document.ToString();
	}

	// Makes all mistakes before a single load, since all errors are told at once. The game doesn't start with them.
	void ExpectEachIsRefused(const std::vector<Mistake>& mistakes)
	{
		// This also does the damage, so the edits must not be made again below: a second round
		// would erase another element wherever Value is null.
		ExpectEachIsToldOnce(mistakes);
		Context fresh;
		// The second load reads the same damaged folder, in a context of its own.
		const std::string refused = ErrorOf([&] { Assets::Current().Load(Folder.string()); });
		// Here the path is the full one, as Load was given the whole folder, while the findings
		// above begin with the path inside it. "Error: " makes sure that it is told as an error.
		for (const Mistake& mistake : mistakes)
			EXPECT_THAT(refused, HasSubstr("Error: " + (Folder / mistake.File).string() + ":1: " + mistake.Finding));
	}

	// Checks two things: each mistake has exactly one finding that begins as expected, and there
	// are no findings besides these.
	void ExpectEachIsToldOnce(const std::vector<Mistake>& mistakes)
	{
		// All edits come before the one load, so a long list costs no more loads than a short one.
		for (const Mistake& mistake : mistakes)
			Make(mistake);
		Context fresh;
		const std::vector<std::string> findings = FindingsIn(Folder);
		for (const Mistake& mistake : mistakes)
		{
			const std::string expected = std::string(mistake.File) + ":1: " + mistake.Finding;
			// Zero means that the mistake went unnoticed, two that it was told again, for instance
			// for another template that takes over the same member.
			EXPECT_EQ(std::ranges::count_if(findings, [&](const std::string& each) { return each.starts_with(expected); }), 1)
				<< expected;
		}
		// Catches what follows from a mistake but wasn't expected: with six mistakes and seven
		// findings, each may have been found once and the test still fails.
		EXPECT_EQ(findings.size(), mistakes.size()) << testing::PrintToString(findings);
	}

	// The process number keeps test programs that run at the same time out of each other's
	// folders. Tests of one process share the name one after another.
	const fs::path Folder = fs::temp_directory_path() / ("rooftop-damaged-" + std::to_string(getpid()));

private:
	// Returns an iterator rather than the node, so that Make can either replace the value or erase
	// the member.
	static std::vector<JsonNode::Member>::iterator Find(JsonNode& parent, std::string_view name)
	{
		// Lists keep their elements in Members too, but there the name is a position: "1" is the
		// second element.
		const auto member = parent.Kind == JsonNode::Kind::List
			? parent.Members.begin() + std::stoi(std::string(name))
			: std::ranges::find(parent.Members, name, &JsonNode::Member::Name);
		// An edit that finds no place must fail loudly. Otherwise the test would complain about a
		// missing finding, though the content has merely moved on.
		if (member == parent.Members.end())
			throw ArgumentException("The content has changed: there is no " + std::string(name) + ".", "Member");
		return member;
	}
};

} // namespace

// Values of the wrong shape and names that stand for nothing. Where a similar name exists, the
// finding must suggest it: "Cahs" leads to "Cash".
TEST_F(DamagedContentTest, WhatCannotBeReadIsTold)
{
	ExpectEachIsToldOnce({
		{"units/Korvex.json", "Movement", "7", "Movement: Expected an object"},
		{"missions/Campaign.json", "Chains.0.Levels.0.MissionDatabaseEntries.0.MetaGameType", R"("Cahs")",
			"Chains[0].Levels[0].MissionDatabaseEntries[0].MetaGameType: There is no CompleteScreenType named \"Cahs\". "
			"Is \"Cash\" meant?"},
		{"skills/Korvex/KorvexAirCombo.json", "SearchConfig", R"("Mele")",
			"SearchConfig: There is no SearchUnitConfig named \"Mele\". Is \"Melee\" meant?"},
		{"webs/Webs.json", "WebPrefab", "{}", "WebPrefab: MathWeb is a part of a template. Its name must stand here."},
		{"windows/rewards/UnlockBattlePass.json", "Children.1", "{}", "Children[1]: An object needs a Name"},
		{"PoolableElements.json", "PoolableElements.0.Prefab", R"("City")", "PoolableElements[0].Prefab: There is no PoolableElement"},
	});
}

// These can be read, but contradict a rule or other content: a negative amount, an Id used twice,
// a skill that nobody sells. When a whole element is erased, the finding names what is left, as
// with DistrictProgressionSet.
TEST_F(DamagedContentTest, WhatWouldGoWrongLaterIsTold)
{
	ExpectEachIsToldOnce({
		{"config/Skins.json", "CharactersSkinSet.0.CharacterSkinConfigs.0.SkinAssetId", nullptr,
			"CharactersSkinSet[0].CharacterSkinConfigs[0].SkinAssetId: Whoever wears this skin wouldn't be seen."},
		{"config/Skills.json", "CharactersSkillSet.0.Skills.0.UnlockSkills.0", R"("KorvexWebStirke")",
			"CharactersSkillSet[0].Skills[0].UnlockSkills[0]: There is no skill to buy \"KorvexWebStirke\". "
			"Is \"KorvexWebStrike\" meant?"},
		{"config/Rewards.json", "ContentPackSet.0.DropSet.0.ContentDrop.1.Content.Resource.Amount", "-100",
			"ContentPackSet[0].DropSet[0].ContentDrop[1].Content.Resource.Amount: This must be at least 0."},
		{"config/DailyRewards.json", "DailyRewardSequenceSet.0.DailyRewardSet.0.MainRewardContent.Content.Resource",
			R"({ "$type": "HeroToken", "Amount": 2 })",
			"DailyRewardSequenceSet[0].DailyRewardSet[0].MainRewardContent.Content.Resource: Nobody can spend this"},
		{"config/Progress.json", "DistrictProgressionSet.0", nullptr, "DistrictProgressionSet: There is none for the district"},
		{"config/Heroes.json", "HeroBoxSet.0.LootBoxType", R"("Dwarf")", "HeroBoxSet[0]: Nobody could open this in Street"},
		{"city/town/CityLootBoxes.json", "Children.1.Components.0.Id", "1", "Children[1]: Another box before it has the Id 1."},
		{"tutorials/Tutorials.json", "Meta.TutorialSequences.1.Id", R"("BattlePass")",
			"Meta.TutorialSequences[1].Id: There is another lesson \"BattlePass\"."},
		{"enemies/Thug/ThugBehaviour.json", "Series", nullptr, "Series: This is missing."}, // not told again of those who are like him
		{"missions/BatGang.json", "Children.1.Components.0.UnitGroupConfigs", nullptr,
			"Children[1].Components[0]: Without UnitGroupConfigs nobody comes here"},
		{"missions/FirstSwing.json", "Components.0.MissionConfig.StartMissionNarrative.MissionNameId", nullptr,
			"Components[0].MissionConfig.StartMissionNarrative.MissionNameId: This is missing."},
		{"windows/Views.json", "Screens.0", nullptr, "BattleScreen is a window"},
	});
}

// Who is like a damaged template misses what that one has lost.
TEST_F(DamagedContentTest, TheTemplateThatLostSomethingIsNamed)
{
	// The Finding is empty because Make doesn't look at it. This test doesn't count either, since
	// templates that are like this one may have findings of their own.
	Make({"windows/rewards/MainScreenSubscriptionReward.json", "Components", nullptr, ""});
	Make({"testing/TestersKey.json", "Children", nullptr, ""});
	Context fresh;
	const std::vector<std::string> findings = FindingsIn(Folder);
	// One finding that names the file is enough, whatever else is told.
	EXPECT_THAT(findings, testing::Contains(HasSubstr("MainScreenSubscriptionReward.json:1")));
	EXPECT_THAT(findings, testing::Contains(HasSubstr("TestersKey.json:1")));
}

// Each of these must be told as a finding and also make Load fail.
TEST_F(DamagedContentTest, WhatWouldStopTheGameIsRefused)
{
	// The last case erases one of the places for skills, which leaves 6 for the 7 of Korvex.
	// Limits are tried from the wrong side, such as a price of 0 where at least 0.01 is needed.
	ExpectEachIsRefused({
		{"missions/Campaign.json", "Chains.0.Levels.0.MissionDatabaseEntries.1.MissionPoints.0", R"("HarborStreetBnak")",
			"Chains[0].Levels[0].MissionDatabaseEntries[1].MissionPoints[0]: There is no spawn point HarborStreetBnak. "
			"Is \"HarborStreetBank\" meant?"},
		{"missions/Campaign.json", "Chains.1.Name", R"("StretWar")",
			"Chains[1].Name: CampaignChainOverrideSet must name each chain, and each once. Is \"StreetWar\" meant?"},
		{"missions/BatGang.json", "Components.0.MissionConfig.Waves.1.SpawnNextCondition", "2",
			"Components[0].MissionConfig.Waves[1].SpawnNextCondition: This must be at most 1."},
		{"config/Enemies.json", "EnemySet.EnemyStatsSet.0.StatSet.0.Stats.0.Value", "-60",
			"EnemySet.EnemyStatsSet[0].StatSet[0].Stats[0].Value: Health must be above 0."},
		{"config/Shop.json", "InAppPurchaseSet.0.PriceUSD", "0", "InAppPurchaseSet[0].PriceUSD: This must be at least 0.01."},
		{"config/Shop.json", "Shop.ShopProductSet.1.VisualConfig.Size", "3",
			"Shop.ShopProductSet[1].VisualConfig.Size: There is no RegularShopProductSize with the number 3."},
		{"config/Shop.json", "Shop.ShopProductSet.2.CategoryName", nullptr, "Shop.ShopProductSet[2].CategoryName: This is missing."},
		{"config/Missions.json", "EncounterMissionConfig.EncounterSkipTime", "-5",
			"EncounterMissionConfig.EncounterSkipTime: This must be at least 0."},
		{"config/Skills.json", "CharactersSkillSet.0.Skills.1.IconId", R"("Icon_Rain")",
			"CharactersSkillSet[0].Skills[1].IconId: There is no \"Icon_Rain\"."},
		{"windows/heroes/SkillTree.json", "Components.1.SkillTreeAnchors.0.SkillAnchors.0", nullptr,
			"Components[1].SkillTreeAnchors[0].SkillAnchors: Korvex has 7 skills, and there are 6 places for them."},
	});
}

// Only the telling is checked here, not whether a load would go through. Several cases compare two
// places: a Discount of 60 against prices that give 50%, or a French text without the {Param1}
// that the English one has.
TEST_F(DamagedContentTest, WhatPlayersWouldMissIsTold)
{
	ExpectEachIsToldOnce({
		{"config/Rewards.json", "ContentPackSet.1.DropSet.0.ContentDrop.0.Content.Resource.Amount", nullptr,
			"ContentPackSet[1].DropSet[0].ContentDrop[0].Content.Resource: Without an Amount he gets nothing."},
		{"config/Shop.json", "InAppPurchaseSet.4.Discount", "60", "InAppPurchaseSet[4].Discount: By its prices this is 50%."},
		{"config/Skills.json", "CharactersSkillSet.0.Skills.1.Levels.0.LevelUpPrice.Resources", "[]",
			"CharactersSkillSet[0].Skills[1].Levels[0].LevelUpPrice: This costs nothing."},
		{"config/Enemies.json", "EnemySet.EnemyStatsSet.0.StatSet.0.Stats.0.Name", R"("baseHealt")",
			"EnemySet.EnemyStatsSet[0].StatSet[0].Stats[0].Name: There is no stat \"baseHealt\". Is \"baseHealth\" meant?"},
		{"config/Enemies.json", "EnemySet.EnemyStatsSet.1.Units.0", R"("Gunmann")",
			"EnemySet.EnemyStatsSet[1].Units[0]: There is no unit \"Gunmann\". Is \"Gunman\" meant?"},
		{"tutorials/Tutorials.json", "Meta.TutorialSequences.6.Steps.2.StringParameter", R"("KorvexWebStrik")",
			"Meta.TutorialSequences[6].Steps[2].StringParameter: There is no skill to buy \"KorvexWebStrik\". Is \"KorvexWebStrike\" meant?"},
		{"tutorials/Tutorials.json", "Meta.TutorialSequences.6.Steps.1.CompletionConditions.0.TargetObjectTag", R"("HeroSkilTree")",
			"Meta.TutorialSequences[6].Steps[1].CompletionConditions[0].TargetObjectTag: There is no target of lessons "
			"\"HeroSkilTree\". Is \"HeroSkillTree\" meant?"},
		{"localisation/English.json", "Offer/Cash/Amount", R"("{Parm1} cash")",
			"Offer/Cash/Amount: Nothing fills in {Parm1}, only {Param1} and {Param2}."},
		{"localisation/French.json", "Shop/Price", R"("-")", "Shop/Price: Either this or the English text lacks {Param1}."},
		{"localisation/French.json", "Arena/Victory", R"("Victoire !")",
			"Arena/Victory: A line could begin with \"!\": put a no-break space (U+00A0) before it."},
		{"localisation/Spanish.json", "Shop/BestValue", R"("")", "Shop/BestValue: The text is empty."},
		{"enemies/ShieldGenerator/ShieldGeneratorNature.json", "Attributes.0", R"("IgnoreKnockDown")",
			"Attributes[0]: There is no attribute of units \"IgnoreKnockDown\"."}, // nobody asks for it
		{"config/Missions.json", "EventMissionSet.Items.0.IsEnabled", "true",
			"EventMissionSet.Items[0].IsEnabled: The event is on and has no missions in EventMissions.json."},
		{"city/town/CitySpawnPoints.json", "Children.0.Position.y", "-20", "Children[0].Position: Nobody can walk here."},
	});
}

TEST_F(DamagedContentTest, ATemplateWithoutItsMainComponentIsNamedAtTheStart)
{
	Make({"audio/MusicManager.json", "Components", nullptr, ""});
	// The engine is made outside of ErrorOf, so the damaged folder must still load. Only StartGame
	// may complain.
	Engine engine({.Content = {Folder.string()}});
	EXPECT_THAT(ErrorOf([&] { StartGame(engine); }), HasSubstr("audio/MusicManager.json has none."));
}
