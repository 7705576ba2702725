/*
 * Sets animation triggers by hand, lets time pass and looks for what the clips bring along: an
 * object that is shown, a haptic that is asked for, an attribute that comes and goes. Each check
 * depends on the wait before it, so a retimed clip needs new numbers here.
 */
#include "engine/phone/HapticsStandIn.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "tests/game/skills/StruckUnits.h"

#include <algorithm>

using namespace rooftop;
using testing::IsEmpty;

// What the clip of a move does besides striking.

TEST_F(StruckUnits, MovesAreSeenAndFelt)
{
	IUnit& hero = SpawnHero("Varu");
	IUnit& bearer = SpawnEnemy("Shieldman", {0, 0, 6});
	const auto isShieldSeen = [] {
		const SceneObject* shield = Scenes::Current().FindObject("Defence");
		return shield && shield->IsActiveInHierarchy();
	};
	EXPECT_FALSE(isShieldSeen());
	bearer.Animator().SetTrigger({"Guard", 0});
	Pass(0.2f);
	EXPECT_TRUE(isShieldSeen());

	const std::vector<std::string>& felt = HapticsStandIn::Current().Asked;
	const auto heavyBlows = [&] { return std::ranges::count(felt, "Play HeavyImpact"); };
	EXPECT_EQ(heavyBlows(), 0);
	hero.Animator().SetTrigger({"VaruCombo", 2});
	Pass(0.7f);
	EXPECT_EQ(heavyBlows(), 1);

	Pass(1);
	const auto isLeftAlone = [&] { return hero.State().Attributes().Has(UnitAttribute::JustSpawned); };
	// Taken away first, so that finding it later is the cheer's doing and not a leftover from his
	// spawning.
	hero.State().Attributes().TryRemove(UnitAttribute::JustSpawned);
	Pass(0.5f);
	EXPECT_FALSE(isLeftAlone());
	EXPECT_EQ(hero.Animator().SetTrigger({"Win", 0}), 2);
	Pass(0.5f);
	EXPECT_TRUE(isLeftAlone()) << "who cheers";
	Pass(1.6f);
	EXPECT_FALSE(isLeftAlone());
	EXPECT_THAT(Complaints(), IsEmpty());
}
