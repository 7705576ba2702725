/*
 * Checks that progression counters count only the metrics they are configured for, that unknown
 * ones are refused, and that the battle pass and districts pay for them. A counter is created from
 * a saved state and its configuration; a metric that counts raises the saved number and returns
 * the points earned, and any other returns nothing. The test table runs each pair of configuration
 * and metric twice, with and without a district.
 */
#include "base/text/Format.h"
#include "metagame/config/progress/IProgressionCounterConfig.h"
#include "metagame/rules/progress/IBattlePassCounterFactory.h"
#include "metagame/rules/progress/IDistrictProgressionCounterFactory.h"
#include "metagame/rules/progress/IProgressionCounter.h"
#include "metagame/rules/progress/ProgressionCounterFactoryHelper.h"
#include "metagame/state/ProgressionCounterState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::Optional;

namespace rooftop {

// A kind of counter that the factory doesn't know, made only to provoke the error in MustBeKnown.
struct JumpCounterConfig final : IProgressionCounterConfig
{
	DESCRIBED(JumpCounterConfig)
};
DESCRIBE_DERIVED(JumpCounterConfig, IProgressionCounterConfig)

} // namespace rooftop

namespace {

const ProgressionCounterId id("Counter");

// Returns a new state starting at 0 on each call, so counts don't leak from one counter to
// another.
std::shared_ptr<ProgressionCounterState> Saved(ProgressionCounterId counterId = id)
{
	return std::make_shared<ProgressionCounterState>(counterId, 0);
}

} // namespace

TEST(Counters, CountOneThingEach)
{
	CompleteMissionProgressionCounterConfig sideMissions;
	sideMissions.MissionFamily = MissionFamily::Side;
	OpenLootBoxProgressionCounterConfig graffiti;
	graffiti.LootBoxType = LootBoxType::Graffiti;
	KillEnemyProgressionCounterConfig kills;

	const DistrictId here = DistrictId::Business, there = DistrictId::Chinatown;
	struct
	{
		IProgressionCounterConfig* Counter;
		IGameMetric Metric;
		// Counts is the result for a counter without a district, CountsHere for one tied to
		// Business. A loot box metric that names no district counts for the first but not for the
		// second.
		bool Counts;
		bool CountsHere;
	} cases[] = {
		{&sideMissions, CompleteMissionMetric{MissionFamily::Side, MissionType::Fight, true, here}, true, true},
		{&sideMissions, CompleteMissionMetric{MissionFamily::Side, MissionType::Fight, true, there}, true, false},
		{&sideMissions, CompleteMissionMetric{MissionFamily::Side, MissionType::Fight, false, here}, false, false},
		{&sideMissions, CompleteMissionMetric{MissionFamily::Campaign, MissionType::Fight, true, here}, false, false},
		{&sideMissions, KillEnemyMetric{here}, false, false},
		{&graffiti, OpenLootBoxMetric{LootBoxType::Graffiti, here}, true, true},
		{&graffiti, OpenLootBoxMetric{LootBoxType::Graffiti}, true, false},
		{&graffiti, OpenLootBoxMetric{LootBoxType::Chest, here}, false, false},
		{&kills, KillEnemyMetric{here}, true, true},
		{&kills, KillEnemyMetric{there}, true, false},
		{&kills, CompleteArenaMetric(), false, false},
	};
	// The binding is const, but that makes only the pointer const, so the configuration's id can
	// still be set below.
	for (const auto& [config, metric, counts, countsHere] : cases)
	{
		SCOPED_TRACE(Format("{0}, metric {1}", KindName(*config), metric.index()));
		// The configuration needs the id that the saved state carries, since a counter is looked
		// up by it.
		config->Id = id;
		for (std::optional<DistrictId> district : {std::optional<DistrictId>(), std::optional(here)})
		{
			auto saved = Saved();
			auto counter = ProgressionCounterFactoryHelper::Create(saved, {config}, 10, district);
			bool expected = district ? countsHere : counts;
			EXPECT_EQ(counter->ConsumeMetric(metric), expected ? std::optional(10) : std::nullopt);
			// The expected bool compares as 1 or 0, so one line checks both that a match counts
			// once and that a mismatch leaves the state alone.
			EXPECT_EQ(saved->Current, expected);
		}
	}
}

TEST(Counters, MustBeKnown)
{
	JumpCounterConfig jumps;
	jumps.Id = id;
	EXPECT_EQ(ErrorOf([&] { ProgressionCounterFactoryHelper::Create(Saved(), {&jumps}, 1); }),
		"The progression counter configuration of type JumpCounterConfig is not supported.");
	// With no configurations at all the failure is a missing counter, not an unsupported type.
	EXPECT_EQ(ErrorOf([&] { ProgressionCounterFactoryHelper::Create(Saved(), {}, 1); }),
		"The progression has no counter Counter");
}

TEST(Counters, EarnWhatTheirTrackPays)
{
	TestMetagame game;
	const ProgressionCounterId chests("ChestProgressionCounter");
	auto ofPass = game.Get<IBattlePassCounterFactory>().Create(Saved(chests));
	EXPECT_THAT(ofPass->ConsumeMetric(OpenLootBoxMetric()), Optional(200));
	EXPECT_EQ(ofPass->Config().Id, chests);

	auto ofBusiness = game.Get<IDistrictProgressionCounterFactory>().Create(Saved(chests), DistrictId::Business);
	EXPECT_THAT(ofBusiness->ConsumeMetric(OpenLootBoxMetric{LootBoxType::Chest, DistrictId::Business}), Optional(200));
	// The same chest opened in another district earns nothing, and the count of 1 below shows it
	// wasn't added silently either.
	EXPECT_EQ(ofBusiness->ConsumeMetric(OpenLootBoxMetric{LootBoxType::Chest, DistrictId::Chinatown}), std::nullopt);
	EXPECT_EQ(ofBusiness->Current(), 1);
}
