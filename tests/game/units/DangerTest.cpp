/*
 * Reads the danger that a hero is warned of from the icon on his skin, while thugs who target him
 * change their threat. Attacker spawns a thug and lets the world run until he has picked the hero.
 * After that the tests set threats by hand and read the icon through Eye and Danger.
 */
#include "engine/rendering/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"
#include "game/units/animator/DangerIndicator.h"
#include "tests/game/enemies/BrawlWorld.h"

using namespace rooftop;

namespace {

struct DangerTest : BrawlWorld
{
	static const SpriteRenderer& Eye(const IUnit& hero) { return *hero.Skin().DangerIndicator()->Icons[0].Sprite; }
	// The icon's scale runs from 0.2 without danger to 0.4 at full danger, so a scale of 0.34
	// reads as 0.7.
	float Danger(const IUnit& hero) { return (Eye(hero).Object().LocalScale().x - 0.2f) / 0.2f; }

	IUnit& Attacker(const Vector3& place)
	{
		IUnit& thug = SpawnThug(place);
		// A thug needs some frames to choose his target. The wait ends after 300 frames, or 5 s,
		// so a thug who never chooses fails the test instead of hanging it.
		for (int i = 0; i < 300 && !thug.EnemyController()->Target(); ++i)
			Pass(1.0f / 60);
		EXPECT_EQ(thug.EnemyController()->Target(), &Hero);
		return thug;
	}

	IUnit& Hero = SpawnTarget();
};

} // namespace

TEST_F(DangerTest, IsTheHighestThreatOfThoseWhoGoForTheHero)
{
	IUnit& first = Attacker({0, 0, -4});
	IUnit& second = Attacker({2, 0, -4});
	first.State().SetThreat(0.3f);
	second.State().SetThreat(0.7f);
	EXPECT_NEAR(Danger(Hero), 0.7f, 0.01f);
	EXPECT_GT(Eye(Hero).Color.a, 0.9f);
	// A threat above 1 shows as 1.
	second.State().SetThreat(2);
	EXPECT_NEAR(Danger(Hero), 1, 0.01f);

	second.Body().Destroy();
	Pass(0.1f);
	EXPECT_NEAR(Danger(Hero), 0.3f, 0.01f) << "who is gone threatens nobody";
	IUnit& next = SpawnHero("Varu", {0, 0, -3});
	EXPECT_NEAR(Danger(next), 0.3f, 0.01f) << "the next hero is warned at once";
}

TEST_F(DangerTest, IsHiddenWhileNothingCanHitTheHero)
{
	EXPECT_TRUE(Eye(Hero).IsEnabled());
	Hero.State().Attributes().TryApply(UnitAttribute::Evading);
	EXPECT_FALSE(Eye(Hero).IsEnabled());
	Hero.State().Attributes().TryRemove(UnitAttribute::Evading);
	EXPECT_TRUE(Eye(Hero).IsEnabled());
}
