#include "base/records/Copy.h"
#include "engine/assets/Assets.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "tests/game/enemies/BrawlWorld.h"

#include <set>

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct KindsTest : BrawlWorld
{
	// The attacks that this kind of enemy uses against somebody who stands there.
	std::set<std::string> AttacksOf(const std::string& kind, float seconds)
	{
		TakeInstead(kind);
		auto authored = CopyOf(*Assets::Current().Get<EnemyBehaviourConfig>(kind + "Behaviour"));
		Behaviour().Series = std::move(authored->Series);
		IUnit& hero = SpawnTarget({0, 0, 9});
		IUnit& enemy = SpawnThug({});
		std::set<std::string> used;
		Watch(seconds, [&] {
			if (const IActiveSkill* skill = enemy.CombatManager().ActiveSkills().RunningSkill())
				used.emplace(skill->Key());
			hero.Health().Restore();
		});
		return used;
	}
};

} // namespace

TEST_F(KindsTest, ABruteChargesAndSlams)
{
	EXPECT_EQ(AttacksOf("Brute", 40), (std::set<std::string>{"BruteCharge", "BruteSlam"}));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(KindsTest, AGunmanShoots)
{
	EXPECT_EQ(AttacksOf("Gunman", 20), (std::set<std::string>{"GunmanShot"}));
	EXPECT_THAT(Complaints(), IsEmpty());
}
