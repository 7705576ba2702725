/*
 * Runs the same endings over a table of skills and the things they put into the scene. For each
 * row the fixture's constructor makes the player's hero use the skill and waits until its thing is
 * under way; a test then may take away the hero, the scene or the time, and ExpectItEnds waits and
 * looks for the thing again. Things are found by name alone, so a row has to match the name of the
 * template.
 */
#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "engine/assets/Assets.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IDeathHandler.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

// What a skill throws, fires, calls for or places is there without it, too. Whatever becomes of its hero, it ends by itself, and a
// pause holds it. One more of these is a line.

namespace {

struct FlyingThing
{
	const char* Skill;
	CharacterId Hero;
	const char* Thing; // the name of its template
	float Seconds;     // from the use until it is on its way
	// Rows that leave this out get 5; the turret, which stands longer, gives 11.
	float Lasts = 5;   // seconds that it may go on

	// GoogleTest finds this by the argument's type and prints the skill's name for a failed case
	// instead of the bytes of the struct.
	friend void PrintTo(const FlyingThing& thing, std::ostream* out) { *out << thing.Skill; }
};

// Seconds has to fall into the time in which the thing exists: too early or too late, and the
// constructor already reports that it isn't there.
const FlyingThing flyingThings[] = {
	{"ZuveruzoShieldBounce", CharacterId::Zuveruzo, "ThrownShield", 0.3f},
	{"ZuveruzoShieldRain", CharacterId::Zuveruzo, "ThrownShield", 0.3f},
	{"ZovozizadMotorbike", CharacterId::Zovozizad, "Motorbike", 0.5f},
	{"ZovozizadMotorbikeClose", CharacterId::Zovozizad, "Motorbike", 0.3f},
	{"VureverLaser", CharacterId::Vurever, "LaserBeam", 0.5f},
	{"VureverRockets", CharacterId::Vurever, "Rocket", 0.2f},
	{"VureverRocketRain", CharacterId::Vurever, "Rocket", 0.15f},
	{"ZovozizadPistols", CharacterId::Zovozizad, "Bullet", 0.15f},
	{"RuvedShadowStrike", CharacterId::Ruved, "ShadowFigure", 0.8f},
	{"WebShotGadget", CharacterId::Korvex, "WebBall", 0.15f},
	{"StunTurretGadget", CharacterId::Korvex, "Turret", 0.1f, 11},
	{"DazuStone", CharacterId::Korvex, "ThrownStone", 1.5f},
	{"DazuStamp", CharacterId::Korvex, "ShockWave", 0.8f},
	{"RiftBolts", CharacterId::Korvex, "Bullet", 1.1f},
};

struct FlyingOnTest : UnitWorld, testing::WithParamInterface<FlyingThing>
{
	const FlyingThing& Case = GetParam();

	FlyingOnTest()
	{
		// Varu comes along because one test has him take over. No row has him as its own hero, so
		// that is a real change.
		for (CharacterId hero : {Case.Hero, CharacterId::Varu})
			Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(hero, 1));
		Get<IHeroesSquadService>().TrySelectMember(Case.Hero);
		Get<IPlayerFactory>().SpawnPlayer(Get<IHeroesSquadService>().SelectedMember());
		Hero().Body().Transform().SetPosition({0, 0.02f, -30});
		Hero().SetActive(true);
		Hero().State().SetSkillEnergy(100);
		Thug = SpawnEnemy("Thug", {0, 0, 3});
		Pass(0.2f);
		Hero().CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>(Case.Skill)).Use(ButtonState::None, {});
		Pass(Case.Seconds);
		Complaints();
		// An EXPECT, since GoogleTest's ASSERT macros return from the function and can't be used
		// in a constructor.
		EXPECT_TRUE(Find()) << Case.Thing << " isn't there";
	}

	// Asks anew on each call, because some tests replace or destroy the player's unit.
	IUnit& Hero() { return *Get<IPlayerProvider>().Player(); }
	SceneObject* Find() const
	{
		SceneObject* pooled = Scenes::Current().FindObject(Case.Thing);
		return pooled ? pooled : Scenes::Current().FindObject(std::string(Case.Thing) + "(Clone)");
	}

	void ExpectItEnds()
	{
		// Counts from here and not from the use, and needs no hero, so it works after he is gone.
		Pass(Case.Lasts);
		EXPECT_FALSE(Find()) << Case.Thing << " is still there";
		EXPECT_THAT(Complaints(), IsEmpty());
	}

	Ref<IUnit> Thug;
};

} // namespace

TEST_P(FlyingOnTest, EndsByItself) { ExpectItEnds(); }

TEST_P(FlyingOnTest, EndsWhenItsHeroDies)
{
	Hero().State().SetHealth(0);
	Hero().DeathHandler().RequestDeath(true);
	ExpectItEnds();
}

TEST_P(FlyingOnTest, EndsWhenItsHeroIsDestroyed)
{
	Get<IPlayerFactory>().DestroyPlayer(false);
	ExpectItEnds();
}

TEST_P(FlyingOnTest, EndsWhenAnotherHeroTakesOver)
{
	Get<IHeroesSquadService>().TrySelectMember(CharacterId::Varu);
	Get<IPlayerFactory>().RegeneratePlayer(
		Get<IHeroesSquadService>().SelectedMember(), Hero().Body().Position(), Quaternion::Identity);
	ExpectItEnds();
}

TEST_P(FlyingOnTest, EndsWithItsScene)
{
	VisitScene(Game.Engine, "Street");
	ExpectItEnds();
}

TEST_P(FlyingOnTest, StandsStillInAPause)
{
	FrameLoop::Current().Time().SetTimeScale(0);
	Pass(0.1f);
	const Vector3 place = Find()->Position();
	const int health = Thug->Health().CurrentHp();
	// Longer than the default 5 s, so a thing that ignored the pause would move or be gone. The
	// scale has to be back at 1 before ExpectItEnds, or nothing would end.
	Pass(10);
	ASSERT_TRUE(Find());
	EXPECT_EQ(Find()->Position(), place);
	EXPECT_EQ(Thug->Health().CurrentHp(), health);
	FrameLoop::Current().Time().SetTimeScale(1);
	ExpectItEnds();
}

// The skill's name becomes the end of the test's name, so a skill can stand in the table only once
// and needs a name of letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(Skills, FlyingOnTest, testing::ValuesIn(flyingThings),
	[](const auto& info) { return std::string(info.param.Skill); });
