/*
 * Fills a database with chains of side missions and checks which mission comes next, which chains
 * are available and which cards the player gets. Add writes the chains, Win moves the progress on,
 * the provider answers from both and from the current scene, and the proposal service makes its
 * cards out of the provider's chains. The helpers turn the answers into indexes and names that can
 * be compared.
 */
#include "game/flow/ISceneService.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/side/ProposedSideMissionService.h"
#include "game/missions/side/SideMissionProvider.h"
#include "metagame/info/ProposedSideMissionChainInfo.h"
#include "metagame/rules/missions/ISideMissionProgressService.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

#include <gmock/gmock.h>

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace {

const SceneId Town("City"), Harbour("Harbour");

// The player stays in Town throughout, so a mission set in Harbour is never the next one.
struct Scene final : ISceneService
{
	SceneId CurrentSceneId() const override { return Town; }
	SceneId CurrentMissionSceneId() const override { return Town; }
};

// A player who may enter the first district, with whatever chains a test adds.
struct SideMissionsTest : testing::Test
{
	SideMissionsTest()
	{
		// The types have to be added in the order of their enum values, because Add uses the type
		// as an index into this list.
		Game.StartNewGame();
		for (ChainType type : {ChainType::Infinite, ChainType::Finite, ChainType::InfiniteConditional})
			Database.SideMissionChainTypes.Add({type, Empty});
	}

	void Add(std::string name, ChainType type, const std::vector<SceneId>& missions, const char* district = "Business")
	{
		SideMissionChainDatabaseEntry chain;
		chain.Name = name;
		chain.DistrictId = DistrictId(district);
		for (const SceneId& scene : missions)
			chain.SideMissions.Add({}).Scene = scene;
		Database.SideMissionChains.Add(std::move(chain));
		Database.SideMissionChainTypes[static_cast<int>(type)].MissionChains.Add(MissionChainId(name));
	}

	void Win(std::string_view chain, int times)
	{
		while (times-- > 0)
			Progress.CompleteMission(MissionChainId(chain), false, {});
	}

	// -1 where there is none.
	int NextOf(std::string_view chain)
	{
		const SideMissionDatabaseEntry* next = Available.FindNextMission(MissionChainId(chain));
		return next ? Database.GetMissionIndex(*next) : -1;
	}

	std::vector<std::string> Offered(const std::vector<MissionChainId>& excluded = {})
	{
		std::vector<std::string> names;
		for (const SideMissionChainDatabaseEntry* chain : Available.GetAvailable(excluded))
			names.push_back(chain->Name);
		return names;
	}

	// Shows the proposals as they stand, without generating new ones. Replay adds " again" to the
	// name and Continue adds " on".
	std::vector<std::string> Cards()
	{
		std::vector<std::string> cards;
		for (const ProposedSideMissionChainInfo& card : Proposals.Get())
			cards.push_back(std::string(card.ChainId.View()) + (card.Replay ? " again" : "") + (card.Continue ? " on" : ""));
		return cards;
	}

	// The order of these members is the order in which they are built: the provider needs the
	// game, the database, the scene and the progress, and the proposals need the provider.
	TestMetagame Game;
	SideMissionDatabase Database;
	Scene Here;
	ISideMissionProgressService& Progress = Game.Get<ISideMissionProgressService>();
	SideMissionProvider Available{Database, Game.SideMissions, Progress, Here, Game.Get<IDistrictProvider>()};
	ProposedSideMissionService Proposals{Progress, Available, Database};
};

} // namespace

TEST_F(SideMissionsTest, AChainGoesOnWithItsNextMissionOfThisScene)
{
	Add("Ends", ChainType::Finite, {Town, Harbour, Town});
	Add("Repeats", ChainType::Infinite, {Town, Town, Harbour});
	Add("Bare", ChainType::Infinite, {});
	EXPECT_EQ(NextOf("Ends"), 0);
	// One win leads to index 1, which is in Harbour, so the search goes on to index 2.
	Win("Ends", 1);
	EXPECT_EQ(NextOf("Ends"), 2);
	EXPECT_THAT(Available.GetCompletedSideMissionChainIds(), IsEmpty());
	Win("Ends", 2);
	EXPECT_EQ(NextOf("Ends"), -1);
	EXPECT_THAT(Available.GetCompletedSideMissionChainIds(), ElementsAre(MissionChainId("Ends")));

	// Four wins over three missions are one full round and one more, so the chain stands at index
	// 1. The fifth win brings it to index 2, which is in Harbour, and the search doesn't wrap
	// round to 0.
	Win("Repeats", 4);
	EXPECT_EQ(NextOf("Repeats"), 1);
	Win("Repeats", 1);
	EXPECT_EQ(NextOf("Repeats"), -1) << "it doesn't begin anew before its last mission";

	EXPECT_EQ(NextOf("Bare"), -1);
	EXPECT_EQ(NextOf("Unknown"), -1);
	EXPECT_EQ(Available.CurrentSideMission(), nullptr);
	const SideMissionDatabaseEntry copy = {};
	EXPECT_EQ(Database.FindChain(copy), nullptr);
}

TEST_F(SideMissionsTest, ConditionalChainsWaitForAllFiniteOnes)
{
	Add("Always", ChainType::Infinite, {Town});
	Add("Quiet", ChainType::InfiniteConditional, {Town});
	// This chain is in another district, so it isn't offered itself, yet being unfinished it holds
	// back the conditional one.
	Add("FarAway", ChainType::Finite, {Town}, "Chinatown");
	EXPECT_THAT(Offered(), ElementsAre("Always")) << "also for those that he may not have yet";
	Win("FarAway", 1);
	EXPECT_THAT(Offered(), ElementsAre("Quiet", "Always"));
	EXPECT_THAT(Offered({MissionChainId("Quiet")}), ElementsAre("Always"));
}

TEST_F(SideMissionsTest, ThePlayerIsOfferedTheOneThatHeChoseAndOthers)
{
	Add("One", ChainType::Infinite, {Town, Town});
	EXPECT_THAT(Cards(), ElementsAre("One"));
	Proposals.Generate();
	EXPECT_THAT(Cards(), ElementsAre("One")) << "though it was offered before";

	for (const char* more : {"Two", "Three"})
		Add(more, ChainType::Infinite, {Town, Town});
	// With all three chains marked as just offered, only one card comes back. With "One" alone
	// marked and "Two" selected, all three return, the selected one in front. The order of the
	// other two isn't fixed.
	Progress.SetProposedChains({MissionChainId("One"), MissionChainId("Two"), MissionChainId("Three")});
	Proposals.Generate();
	EXPECT_EQ(Cards().size(), 1u) << "all were offered just before";
	Progress.SetProposedChains({MissionChainId("One")});
	Progress.SelectChain(MissionChainId("Two"));
	Proposals.Generate();
	EXPECT_THAT(Cards(), UnorderedElementsAre("Two again", "One", "Three"));
	EXPECT_EQ(Cards().front(), "Two again") << "he hasn't won it";
	Win("Two", 1);
	Proposals.Generate();
	EXPECT_EQ(Cards().front(), "Two on");

	// "Removed" isn't in the database and yields no card. "Two" is then the first card shown but
	// was second in the stored list, so it bears no mark.
	Progress.SetProposedChains({MissionChainId("Removed"), MissionChainId("Two")});
	EXPECT_THAT(Cards(), ElementsAre("Two")) << "a card is marked only where it was the first";
}
