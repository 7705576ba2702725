/*
 * Starts jumps, dashes and other active skills and measures how far and how high they carry a
 * hero, how long their effects last and how they end. Many tests note the unit's attributes
 * beforehand and compare them afterwards, to see that a skill gives back what it took, even when
 * it is interrupted or fails. Press goes through the hero's task manager, where skills queue and
 * replace each other, while other tests call Use on the skill directly. The last test runs the
 * active skills found in the content folders, losing first the target and then the owner.
 */
#include "engine/assets/Assets.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/defence/GuardSkills.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitPreset.h"
#include "tests/game/skills/SkillWorld.h"
#include "tests/game/units/UnitWorld.h"

#include <filesystem>

using namespace rooftop;
using testing::Contains;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// The hero's own moves, started by their buttons.
struct MovesTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IActiveSkillsManager& Skills = Hero.CombatManager().ActiveSkills();
	IActiveSkill& Jump = *Skills.Get("KorvexJump");
	IActiveSkill& Dash = *Skills.Get("KorvexDash");

	// Runs after the members above are set, so the hero and both his skills are there when this
	// time passes.
	MovesTest() { Pass(0.2f); }

	// Takes the family, such as "Jump", and not the key "KorvexJump". The manager acts within the
	// call, so a status can be checked right after it.
	void Press(std::string_view family)
	{
		Hero.CombatManager().SkillTaskManager().HandleEvent(family, ButtonState::Press, 0);
	}

	bool Has(UnitAttribute attribute) const { return Hero.State().Attributes().Has(attribute); }
	float AttackPower() const { return Hero.Stats().GetStat(StatsUtility::BaseDamageMultiplier); }

	// What somebody is like, whatever order it came in.
	static std::set<std::string> AttributesOf(const IUnit& unit)
	{
		std::set<std::string> names;
		for (UnitAttribute attribute : unit.State().Attributes().Attributes())
			names.emplace(attribute.View());
		return names;
	}
	std::set<std::string> Attributes() const { return AttributesOf(Hero); }

	// How high and how far he gets until he stands again.
	Vector2 Leap()
	{
		const Vector3 start = Hero.Body().Position();
		Press("Jump");
		float height = 0;
		// 90 frames are 1.5 seconds, enough for the jump and the landing. The height is the
		// greatest one seen, measured from where he stood.
		for (int frame = 0; frame < 90; ++frame)
		{
			Pass(1.0f / 60);
			height = std::max(height, Hero.Body().Position().y - start.y);
		}
		// The x of the answer is the way along z, and its y is the height.
		return {Hero.Body().Position().z - start.z, height};
	}
};

} // namespace

TEST_F(MovesTest, AJumpIsAsHighAsAManAndAsFarAsTheHeroRuns)
{
	const std::set<std::string> before = Attributes();
	const Vector2 onTheSpot = Leap();
	EXPECT_NEAR(onTheSpot.y, 1.8f, 0.2f);
	EXPECT_NEAR(onTheSpot.x, 0, 0.1f);
	EXPECT_EQ(Jump.Status(), SkillStatus::Success);
	EXPECT_TRUE(Hero.Body().IsGrounded());
	EXPECT_EQ(Attributes(), before);

	Run(Hero, {0, 1}, 0.5f);
	const Vector2 running = Leap();
	EXPECT_NEAR(running.y, onTheSpot.y, 0.1f);
	EXPECT_GT(running.x, 3);

	const float side = Hero.Body().Position().x;
	Press("Jump");
	Run(Hero, {1, 0}, 0.9f);
	EXPECT_GT(Hero.Body().Position().x, side + 0.4f) << "he is steered in the air";
	Pass(0.5f);

	// Interrupted in the air: the skill is over while he is still above 1, and his body has to
	// bring him down without it.
	Press("Jump");
	Pass(0.4f);
	Jump.Interrupt();
	EXPECT_GT(Hero.Body().Position().y, 1);
	Pass(1);
	EXPECT_TRUE(Hero.Body().IsGrounded()) << "he falls by himself";
	EXPECT_EQ(Attributes(), before);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(MovesTest, JumpsFollowEachOtherAsHighAsTheFirst)
{
	const float first = Leap().y;
	Press("Jump");
	// Waits for the status and not for a fixed time, so that the next jump comes as early as it
	// can.
	while (Jump.Status() == SkillStatus::Running)
		Pass(1.0f / 60);
	EXPECT_NEAR(Leap().y, first, 0.1f);
}

TEST_F(MovesTest, ADashLeavesNothingBehindButItsPassiveSkillForAWhile)
{
	const std::set<std::string> before = Attributes();
	const float power = AttackPower();
	const Vector3 start = Hero.Body().Position();
	Press("Dash");
	Pass(0.2f);
	EXPECT_TRUE(Has(UnitAttribute::BlockRunAnimation));
	// The dash raises his attack power by a fifth, and this outlasts the dash itself.
	EXPECT_FLOAT_EQ(AttackPower(), power * 1.2f);
	Pass(0.3f);
	EXPECT_EQ(Dash.Status(), SkillStatus::Success);
	// The way of a dash follows from his running speed: at a speed of 5 it would be 5 * 0.4 = 2,
	// give or take 0.3.
	EXPECT_NEAR(Hero.Body().Position().z - start.z, Hero.Movement().RunSpeed() * 0.4f, 0.3f);
	EXPECT_EQ(Attributes(), before);

	// Half a second after the first dash. The bonus is still there 1.9 seconds after this press,
	// 2.4 after the first, and gone at 2.1, so it lasts about 2 seconds from the latest dash. The
	// interruption doesn't cut it short.
	Press("Dash"); // its time begins anew
	Pass(0.1f);
	Dash.Interrupt();
	EXPECT_EQ(Attributes(), before);
	Pass(1.8f);
	EXPECT_FLOAT_EQ(AttackPower(), power * 1.2f);
	Pass(0.2f);
	EXPECT_FLOAT_EQ(AttackPower(), power);
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(MovesTest, ButtonsQueueInterruptAndWaitForCharges)
{
	// No time passes between the two presses, so the jump finds the dash running and has to wait.
	// The other way round, below, the dash doesn't wait but ends the jump.
	Press("Dash");
	Press("Jump");
	EXPECT_EQ(Jump.Status(), SkillStatus::Inactive) << "behind the dash";
	Pass(0.5f);
	EXPECT_EQ(Dash.Status(), SkillStatus::Success);
	EXPECT_EQ(Jump.Status(), SkillStatus::Running);

	Press("Dash");
	EXPECT_EQ(Jump.Status(), SkillStatus::Failed) << "the dash takes its place";
	EXPECT_EQ(Dash.Status(), SkillStatus::Running);
	Pass(0.5f);
	EXPECT_LT(Dash.GetCurrentCharges(), 1);
	// Without a charge the press changes nothing, and the status is still that of the dash before.
	Press("Dash");
	EXPECT_EQ(Dash.Status(), SkillStatus::Success) << "both charges are used up";
	Pass(1);
	Press("Dash");
	EXPECT_EQ(Dash.Status(), SkillStatus::Running);
}

TEST_F(MovesTest, ASkillThatFailsHalfwaySaysWhyAndGivesTheHeroBack)
{
	const std::set<std::string> before = Attributes();
	std::vector<std::string> told;
	auto model = std::make_shared<TestSkillModel>();
	model->Key = "Stumble";
	model->Told = &told;
	// The function captures nothing, so nothing of its own has to outlive the pause at co_await.
	model->Move = [](TestSkill& skill) -> Flow<> {
		// Nothing here takes these changes back. The skill has to undo what it noted in its
		// changes when the exception ends it.
		skill._changes.Apply(skill.Unit(), UnitAttribute::Invulnerable);
		skill._changes.UseLayer(skill.Unit(), "SkillUsing");
		co_await Seconds(0.1f);
		throw InvalidOperationException("There is a banana.");
	};
	IActiveSkill& stumble = Skills.Add(model);
	stumble.Use(ButtonState::None, {});
	Pass(0.2f);
	EXPECT_EQ(stumble.Status(), SkillStatus::Failed);
	EXPECT_THAT(Complaints(), Contains(HasSubstr("There is a banana.")));
	EXPECT_EQ(Attributes(), before);
	// He can jump again, so the failed skill doesn't keep hold of him.
	EXPECT_GT(Leap().y, 1);
}

TEST_F(MovesTest, WhoDashesOutOfAFallPassesThroughOthersToTheEnd)
{
	IUnit& hero = SpawnHero("Zuveruzo", {0, 20, 0});
	Pass(0.3f);
	const SceneObject& body = hero.Body().Transform();
	IActiveSkill& dash = hero.CombatManager().ActiveSkills().Add(Assets::Current().Get<ActiveSkillModel>("ZuveruzoDash"));
	dash.Use(ButtonState::None, {});
	Pass(0.1f);
	EXPECT_EQ(dash.Status(), SkillStatus::Running);
	// The layer of a skill in use must hold through the dash, though he was falling when it began.
	// Afterwards he gets the player's layer back.
	EXPECT_EQ(body.Layer(), Layers::Current().Find(LayerName::Skill));
	Pass(1);
	EXPECT_EQ(body.Layer(), Layers::Current().Find(LayerName::Player));
}

// Whoever's folder it lies in: a hero, or a kind of enemy. What several share is Korvex's.
static std::string FindOwner(const std::filesystem::path& file)
{
	const std::string folder = file.parent_path().filename().string();
	// A folder counts as an owner only if there is a unit preset of the same name.
	return Assets::Current().Find<UnitPreset>(folder) ? folder : "Korvex";
}

TEST_F(MovesTest, EverySkillSurvivesTheEndOfItsTargetAndOfItsOwner)
{
	int count = 0;
	for (const char* folder : {"content/skills", "content/enemies"})
		for (const auto& file : std::filesystem::recursive_directory_iterator(folder))
		{
			// A file whose name belongs to no active skill is skipped.
			const auto model = Assets::Current().Find<ActiveSkillModel>(file.path().stem().string());
			if (!model)
				continue;
			// Names the skill in the message of each check that fails below.
			SCOPED_TRACE(model->Key);
			++count;
			const bool isHeros = folder == std::string_view("content/skills");
			const std::string kind = FindOwner(file.path());
			// Two rounds for each skill with fresh units: the first destroys the target a tenth of
			// a second into the skill, the second the owner.
			for (const bool isTargetLost : {true, false})
			{
				IUnit& owner = isHeros ? SpawnHero(kind, {3, 0, 0}) : SpawnEnemy(kind, {3, 0, 0});
				IUnit& target = isHeros ? SpawnEnemy("Thug", {3, 0, 1.5f}) : SpawnHero("Korvex", {3, 0, 1.5f});
				Pass(0.2f);
				const std::set<std::string> before = AttributesOf(owner);
				// Becomes empty if the skill destroys its owner, who must not be destroyed a
				// second time below.
				const Ref<IUnit> life = owner; // a bomb takes itself along
				const Ref<IActiveSkill> skill = owner.CombatManager().ActiveSkills().Add(model);
				SkillParameters wall; // which some need to know
				wall.Point = owner.Body().Position() + Vector3::Up * 2;
				wall.Normal = -owner.Body().Forward();
				skill->Use(ButtonState::None, wall);
				Pass(0.1f);
				if (isTargetLost)
				{
					target.Body().Destroy();
					if (dynamic_cast<const DefendSkillModel*>(model.get()))
						skill->Interrupt(); // it lasts until somebody does
					// Up to 10 seconds to end by itself. The skill may vanish together with its
					// owner, so it is tested before its status is read.
					for (int second = 0; second < 10 && skill && skill->Status() == SkillStatus::Running; ++second)
						Pass(1);
					EXPECT_TRUE(!skill || skill->Status() != SkillStatus::Running);
					if (isHeros) // enemies go on by themselves
					{
						for (int second = 0; second < 8 && AttributesOf(owner) != before; ++second)
							Pass(1); // he may have to come down first
						std::set<std::string> after = AttributesOf(owner);
						after.erase("WallRunningJump"); // until he runs on a wall again
						EXPECT_EQ(after, before);
					}
				}
				if (life)
					owner.Body().Destroy();
				// Whatever the skill has left behind gets a second to run without its owner. In
				// the second round the target is still there meanwhile.
				Pass(1);
				if (!isTargetLost)
					target.Body().Destroy();
				// Checked in each round, so that a complaint is put down to the skill that caused
				// it.
				EXPECT_THAT(Complaints(), IsEmpty());
			}
		}
	// Without this the test would pass even if no skill had been found.
	EXPECT_GE(count, 2);
}
