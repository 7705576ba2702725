/*
 * Checks that the signal for showing a mission's indicator takes its values from the mission, and
 * that the start point alone is enough to hide it again.
 */
#include "game/signals/IndicatorSignals.h"

#include "tests/game/missions/AnyMission.h"

using namespace rooftop;

namespace {

struct Portal final : AnyMission
{
	rooftop::MissionFamily Family() const override { return rooftop::MissionFamily::Portal; }
	SpawnPointId MissionStartPoint() const override { return SpawnPointId("Pier"); }
	rooftop::MissionType Type() const override { return rooftop::MissionType::BossFight; }
	rooftop::IndicatorType IndicatorType() const override { return rooftop::IndicatorType::AcceptedPortal; }
};

} // namespace

TEST(IndicatorSignals, AMissionIsMarkedWhereItStartsAndHiddenByThatPoint)
{
	// The mission is a temporary that ends with this statement, so the checks below read what the
	// signal itself kept.
	const ShowMissionIndicatorSignal shown{Portal()};
	EXPECT_EQ(shown.Point, SpawnPointId("Pier"));
	EXPECT_EQ(shown.IndicatorType, IndicatorType::AcceptedPortal);
	EXPECT_EQ(shown.MissionFamily, MissionFamily::Portal);
	EXPECT_EQ(shown.MissionType, MissionType::BossFight);

	EXPECT_EQ(HideMissionIndicatorSignal(shown.Point).IndicatorId, "Pier");
}
