/*
 * Runs each throwing skill in the table through the same set of disturbances and checks that
 * nobody is left hanging, stunned or stuck in a wall. Begin builds the scene anew and starts the
 * skill, AtAnyMoment repeats that with the disturbance coming a little later each time, and
 * ExpectAllIsWell waits and then examines whoever remains. Units, barrel and skill are held by Ref
 * and tested before use in the shared checks, since a disturbance may destroy them. Two smaller
 * suites look at the barrel and the weapon more closely, and a last test at the angle of the
 * swing.
 */
#include "base/ids/UnitId.h"
#include "engine/assets/Assets.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ThrowableEnvironment.h"
#include "game/flow/IPlayerFactory.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/throws/ThrownThings.h"
#include "game/skills/throws/WebThrowGeometry.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::IsEmpty;

// Whoever is lifted, pulled, swung around or thrown comes down again, whatever happens meanwhile: on the ground, outside of all
// houses, and free. So does whoever does it. One more way to throw is a line.

namespace {

struct Throw
{
	const char* Skill;
	CharacterId Hero;
	// He is lifted to a height of 3 right before the use.
	bool NeedsAir = false;
	// The first thug is stunned right before the use.
	bool NeedsStunned = false;

	// GoogleTest finds this by argument-dependent lookup and so names the skill in its messages,
	// where it would otherwise print the raw bytes.
	friend void PrintTo(const Throw& thrown, std::ostream* out) { *out << thrown.Skill; }
};

const Throw throws[] = {
	{"KorvexWebStrike", CharacterId::Korvex},
	{"KorvexWebYank", CharacterId::Korvex},
	{"KorvexWebAirYank", CharacterId::Korvex},
	{"KorvexWebThrow", CharacterId::Korvex},
	{"KorvexWeaponThrow", CharacterId::Korvex},
	{"KorvexBarrelThrow", CharacterId::Korvex},
	{"KorvexAirWebStrike", CharacterId::Korvex, true},
	{"KorvexWebFlip", CharacterId::Korvex, false, true},
	{"KorvexWebSwingAttack", CharacterId::Korvex},
	{"VaruGroundThrow", CharacterId::Varu},
	{"VaruCarThrow", CharacterId::Varu},
};

struct ThrowsTest : UnitWorld, testing::WithParamInterface<Throw>
{
	const Throw& Case = GetParam();
	SceneObject& Wall = Scenes::Current().Create("Wall");

	ThrowsTest()
	{
		// Both are needed in every case, because one test replaces the hero by the other in the
		// middle of the throw.
		for (CharacterId hero : {CharacterId::Korvex, CharacterId::Varu})
			Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(hero, 1));
		// With a width of 1 its face is at x = 2, two beside the hero, and it reaches from z = -36
		// to -24, so whatever circles him on that side may run into it.
		Wall.Place({2.5f, 2, -30}, Quaternion::Identity); // where things are swung around
		Wall.SetLayer(Layers::Current().Find(LayerName::Environment));
		Wall.Add<BoxCollider>().Size = Vector3(1, 4, 12);
	}

	// Dereferences the player, so it may only be called while there is one.
	IUnit& Hero() { return *Get<IPlayerProvider>().Player(); }

	// He uses it at three thugs, the first of whom has a bat, beside a barrel.
	void Begin()
	{
		// Begin runs many times in one test, so it first clears away what the last round left. Any
		// of it may already be gone, depending on what happened in that round.
		if (Get<IPlayerProvider>().Player())
			Get<IPlayerFactory>().DestroyPlayer(false);
		for (const Ref<IUnit>& thug : std::exchange(Thugs, {}))
			if (thug)
				thug->Body().Destroy();
		if (Barrel)
			Barrel->Object().Destroy();
		Pass(0.1f);
		Get<IHeroesSquadService>().TrySelectMember(Case.Hero);
		Get<IPlayerFactory>().SpawnPlayer(Get<IHeroesSquadService>().SelectedMember());
		Hero().Body().Transform().Place({0, 0.02f, -30}, Quaternion::Identity);
		Hero().SetActive(true);
		Hero().State().SetSkillEnergy(100);
		Thugs = {SpawnEnemy("ThugBat", {0, 0, 3}), SpawnEnemy("Thug", {-1, 0, 6}), SpawnEnemy("Thug", {0, 0, 8})};
		Barrel = Scenes::Current().Instantiate(*Assets::Current().Get<SceneObject>("Barrel"),
			{.Position = BarrelPlace, .Services = &Game.Engine.Services()}).Find<ThrowableEnvironment>();
		Pass(0.5f);
		if (Case.NeedsAir)
		{
			// Lifted only now and for a moment, so he is still in the air when the skill starts;
			// before the half second above he would have come down.
			Hero().Body().Transform().SetPosition({0, 3, -30});
			Pass(0.05f);
		}
		if (Case.NeedsStunned)
			Stun(*Thugs[0], {.ParameterName = "Stunn"}, 1);
		IActiveSkill& skill = Hero().CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>(Case.Skill));
		// The answer is not looked at: the skill is asked first and then used whatever it says.
		skill.IsAvailable(skill.Family(), ButtonState::None);
		// Outlives neither hero nor scene for certain, so AtAnyMoment checks it for empty before
		// asking for its status.
		Skill = skill;
		skill.Use(ButtonState::None, {});
		Complaints();
	}

	static bool IsFree(const Vector3& place)
	{
		// Other units and barrels are on neither of these layers and so do not count as being in
		// the way.
		const LayerMask solid = Layers::Current().Mask({LayerName::Environment, LayerName::Stage});
		return Physics::Current().IsFree(Volume::Sphere(place, 0.05f), {solid, false});
	}

	static void ExpectIsBack(const IUnit& unit)
	{
		SCOPED_TRACE(unit.Body().Transform().Name());
		EXPECT_TRUE(unit.Body().Gravity());
		// Either sign will do; the height is printed if both are missing.
		EXPECT_TRUE(unit.Body().IsGrounded() || unit.State().IsOnGround()) << unit.Body().Position().y;
		EXPECT_LT(unit.Body().Position().y, 0.5f);
		// Taken at the centre of the collider, since the feet touch the ground and would not count
		// as free.
		EXPECT_TRUE(IsFree(unit.Body().ColliderCenter()));
		// The dead must lie on the ground outside of walls too, but what follows concerns the
		// living alone.
		if (IsDead(unit))
			return;
		EXPECT_FALSE(unit.State().Attributes().Has(UnitAttribute::Stunned));
		EXPECT_FALSE(unit.State().Attributes().Has(UnitAttribute::InAir));
		// A throw that puts its victim on another layer has to put it back, and which one is right
		// depends on the team.
		EXPECT_EQ(unit.Body().Transform().Layer(),
			Layers::Current().Find(unit.Team() == UnitType::Enemy ? LayerName::Enemy : LayerName::Player));
	}

	void ExpectAllIsWell()
	{
		// Eight seconds in steps of one, enough for flights and stuns to run out before anyone is
		// examined.
		for (int second = 0; second < 8; ++second)
			Pass(1);
		if (Get<IPlayerProvider>().Player())
			ExpectIsBack(Hero());
		for (const Ref<IUnit>& thug : Thugs)
			if (thug)
				ExpectIsBack(*thug);
		if (Barrel && Barrel->Collider->IsEnabled()) // it has not burst
		{
			EXPECT_TRUE(IsFree(Barrel->Object().Position()));
			EXPECT_LT(Barrel->Object().Position().y, 0.7f);
		}
		EXPECT_THAT(Complaints(), IsEmpty());
	}

	// From the first frame to the last.
	void AtAnyMoment(const std::function<void()>& happen)
	{
		// Goes through 0.05, 0.30, 0.55 and so on up to 2.80, each time with a fresh scene. A
		// short skill ends the loop earlier.
		for (float moment = 0.05f; moment < 3; moment += 0.25f)
		{
			SCOPED_TRACE(moment);
			Begin();
			Pass(moment);
			// Must be read before the disturbance, which may itself end or destroy the skill. If
			// it was over already, this round still counts as one just after the end, and later
			// ones would add nothing.
			const bool isOver = !Skill || Skill->Status() != SkillStatus::Running;
			happen();
			ExpectAllIsWell();
			if (isOver || HasFailure())
				return;
		}
	}

	std::vector<Ref<IUnit>> Thugs;
	Ref<ThrowableEnvironment> Barrel;
	Vector3 BarrelPlace{-1.5f, 0.6f, -27};
	Ref<IActiveSkill> Skill;
};

} // namespace

TEST_P(ThrowsTest, HurtsAndIsOver)
{
	Begin();
	std::vector<int> health;
	for (const Ref<IUnit>& thug : Thugs)
		health.push_back(thug->Health().CurrentHp());
	Pass(4);
	EXPECT_EQ(Skill->Status(), SkillStatus::Success);
	int lost = 0;
	// A thug who has been destroyed counts as having lost all he had. Thugs keeps its length and
	// order, so the indices match.
	for (std::size_t i = 0; i < Thugs.size(); ++i)
		lost += health[i] - (Thugs[i] ? Thugs[i]->Health().CurrentHp() : 0);
	EXPECT_GT(lost, 5);
	ExpectAllIsWell();
}

TEST_P(ThrowsTest, EndsWithItsTarget) { AtAnyMoment([this] { Thugs[0]->Body().Destroy(); }); }
TEST_P(ThrowsTest, EndsWithItsHero) { AtAnyMoment([this] { Get<IPlayerFactory>().DestroyPlayer(false); }); }
TEST_P(ThrowsTest, EndsWhenItIsInterrupted) { AtAnyMoment([this] { Hero().CombatManager().InterruptAll(); }); }

TEST_P(ThrowsTest, EndsWhenAnotherHeroTakesOver)
{
	AtAnyMoment([this] {
		// The other of the two heroes, who then appears where the first one stands at that moment.
		const CharacterId other = Case.Hero == CharacterId::Varu ? CharacterId::Korvex : CharacterId::Varu;
		Get<IHeroesSquadService>().TrySelectMember(other);
		Get<IPlayerFactory>().RegeneratePlayer(
			Get<IHeroesSquadService>().SelectedMember(), Hero().Body().Position(), Quaternion::Identity);
		Hero().SetActive(true);
	});
}

TEST_P(ThrowsTest, EndsWithItsScene)
{
	Begin();
	// Far enough in for the throw to be under way. Afterwards only complaints are checked, not the
	// units.
	Pass(0.8f);
	VisitScene(Game.Engine, "Street");
	Pass(3);
	EXPECT_THAT(Complaints(), IsEmpty());
}

// A suite of its own, so that it gets its own parameters: it shares the set-up but runs for the
// barrel throw alone.
struct ThrownBarrelTest : ThrowsTest
{
};

TEST_P(ThrownBarrelTest, FliesOverTheHeroAndBurstsAtItsTargetWhereverItStood)
{
	Wall.Destroy();
	// The hero stands at z = -30, so one barrel is 1 ahead of him and the other 8.5. Begin reads
	// BarrelPlace, which must be set before it.
	for (const Vector3 place : {Vector3(0.5f, 0.45f, -29), Vector3(-1, 0.6f, -21.5f)})
	{
		BarrelPlace = place;
		Begin();
		const int health = Thugs[0]->Health().CurrentHp();
		Pass(2);
		EXPECT_LT(Thugs[0]->Health().CurrentHp(), health) << place.z;
	}
}

INSTANTIATE_TEST_SUITE_P(Skills, ThrownBarrelTest, testing::Values(Throw{"KorvexBarrelThrow", CharacterId::Korvex}));

struct ThrownWeaponTest : UnitWorld
{
};

TEST_F(ThrownWeaponTest, StrikesWhoeverIsNearestAlsoItsOwner)
{
	IUnit& hero = SpawnHero("Korvex");
	const IUnit& owner = SpawnEnemy("ThugBat", {0, 0, 1});
	const IUnit& other = SpawnEnemy("Thug", {0, 0, 9});
	IActiveSkill& skill = hero.CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>("KorvexWeaponThrow"));
	Pass(0.5f);
	ASSERT_TRUE(skill.IsAvailable(skill.Family(), ButtonState::None));
	skill.Use(ButtonState::None, {});
	Pass(4);
	EXPECT_EQ(skill.Status(), SkillStatus::Success);
	EXPECT_LT(owner.Health().CurrentHp(), owner.Health().MaxHp());
	// The thug at 9 stays unhurt: the one at 1 gives up his bat and is also the nearest to be
	// struck by it.
	EXPECT_EQ(other.Health().CurrentHp(), other.Health().MaxHp());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST(WebThrowGeometryTest, GoesRoundToTheSideOppositeOfItsGoal)
{
	const Vector3 goal{0, 0, 9}; // so the thing leaves from behind the hero
	// The height of 2 makes no difference. The turn leads from +x over -z and -x to +z, and the
	// side opposite the goal is -z, so a quarter is left.
	EXPECT_NEAR(GetCorrectAngle({1, 2, 0}, {}, goal), 90, 0.01f);
	EXPECT_NEAR(GetCorrectAngle({0, 0, 1}, {}, goal), 180, 0.01f);
	EXPECT_NEAR(GetCorrectAngle({-1, 0, 0}, {}, goal), 270, 0.01f);
	EXPECT_NEAR(GetCorrectAngle({-1, 0, -1}, {}, goal), 315, 0.01f);
	// Already on that side, it still makes a full round: 360 and not 0.
	EXPECT_NEAR(GetCorrectAngle({0, 0, -1}, {}, goal), 360, 0.01f);
}

// The skill becomes part of the test's name, so each line of the table needs a different one, made
// of letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(Skills, ThrowsTest, testing::ValuesIn(throws),
	[](const auto& info) { return std::string(info.param.Skill); });
