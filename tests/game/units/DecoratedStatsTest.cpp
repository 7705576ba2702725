/*
 * Checks how modificators stack on a stat's base value and how listeners hear of it. Change builds
 * a decorator with a single operation on "strength". The shared pointer it returns is also the
 * handle by which the modificator is removed later.
 */
#include "game/units/DecoratedStats.h"

#include "game/units/StatOperation.h"

using namespace rooftop;

namespace {

std::shared_ptr<const UpdateStatsDecorator> Change(StatOperation operation, float value)
{
	return std::make_shared<UpdateStatsDecorator>(UpdateStatsDecorator{{{operation, {"strength", value}}}});
}

} // namespace

TEST(DecoratedStatsTest, ChangesComeAndGoWithoutATrace)
{
	DecoratedStats stats;
	stats.SetBase("strength", 1);
	const auto more = Change(StatOperation::Plus, 2);
	const auto triple = Change(StatOperation::Multiplie, 3);

	stats.AddLastModificator(triple);
	stats.AddFirstModificator(more);
	// (1 + 2) * 3 = 9. In the order of adding it would be 1 * 3 + 2 = 5.
	EXPECT_EQ(stats.GetStat("strength"), 9) << "the first sees the plain value, whichever came earlier";
	stats.SetBase("strength", 2);
	// A new base runs through the same chain: (2 + 2) * 3 = 12.
	EXPECT_EQ(stats.GetStat("strength"), 12);

	stats.RemoveModificator(more);
	// Removing it a second time changes nothing, so 2 * 3 = 6 remains.
	stats.RemoveModificator(more);
	EXPECT_EQ(stats.GetStat("strength"), 6);
	stats.RemoveModificator(triple);
	EXPECT_EQ(stats.GetStat("strength"), 2);
}

TEST(DecoratedStatsTest, TellsWhatChanged)
{
	DecoratedStats stats;
	std::vector<std::string> changed;
	const Subscription listening = stats.StatsChanged().Subscribe([&](std::span<const std::string_view> names) {
		changed.insert(changed.end(), names.begin(), names.end());
	});

	EXPECT_EQ(stats.GetStat("strength"), 0);
	stats.AddLastModificator(Change(StatOperation::Plus, 2));
	EXPECT_EQ(stats.GetStat("strength"), 2) << "a name without a plain value counts from 0";
	// One added modificator tells its stat once, and reading the stat tells nothing.
	EXPECT_THAT(changed, testing::ElementsAre("strength"));
}
