/*
 * Gives passive skills from the content folders to a hero and a thug in the middle of a fight,
 * takes them away again and checks that no trace remains. Describe turns the state of a unit into
 * text, which is compared before and after. That works only because Calm brings both units back to
 * the same place, health and energy before the text is taken. In the end the skills are added
 * together and the units destroyed with them still on.
 */
#include "base/ids/EquipmentId.h"
#include "engine/assets/Assets.h"
#include "engine/cameras/Camera.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/skills/passive/UnitStagesSkill.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitSkin.h"
#include "tests/game/combat/FightWorld.h"

#include <filesystem>
#include <set>

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct EveryPassiveTest : FightWorld
{
	// A sorted set makes the text independent of the order in which attributes were applied.
	static std::set<std::string> AttributesOf(const IUnit& unit)
	{
		std::set<std::string> names;
		for (UnitAttribute attribute : unit.State().Attributes().Attributes())
			names.emplace(attribute.View());
		return names;
	}

	// All that passive skills change of a unit.
	std::string Describe(IUnit& unit)
	{
		// One string holds everything, so a failed comparison prints which line has changed. A new
		// kind of effect goes unnoticed until something that shows it is added here.
		std::string text = testing::PrintToString(AttributesOf(unit));
		for (const char* stat : {StatsUtility::BaseDamageMultiplier, StatsUtility::AttackPowerHealthBonusScaler,
				 StatsUtility::GadgetBrassKnucklesDamageIncrease, StatsUtility::GadgetBrassKnucklesMaxCharges,
				 StatsUtility::GadgetBrassKnucklesCooldownDecrease, StatsUtility::GadgetBrassKnucklesBannedTechnique})
			text += Format("\n{0} {1}", stat, unit.Stats().GetStat(stat));
		text += Format("\nhealth {0} of {1} behind {2}", unit.Health().CurrentHp(), unit.Health().MaxHp(),
			unit.State().AbsorbHealth().Value());
		// The charge cooldown of the first active skill is read, so the unit needs at least one.
		text += Format("\nruns {0}, jumps after {1} s", unit.Movement().RunSpeed(),
			unit.CombatManager().ActiveSkills().AllSkills().front()->ChargeCooldown());
		// Counting materials, extra draws and components finds visual effects and objects that a
		// removed skill left behind.
		text += Format("\nmaterials {0}, drawn once more {1}, things {2}", unit.Skin().SelectedSkin()->Materials.Count(),
			Get<ICameraManager>().MainCamera()->Drawn().size(), unit.Body().Transform().FindAllInChildren<Component>().size());
		return text;
	}

	using Skills = std::vector<std::shared_ptr<const PassiveSkillModel>>;

	// All of a folder of the content, with the stages of whoever has some.
	static Skills FindSkills(const std::string& folder)
	{
		Skills all;
		// The path is relative to the working directory, and the iterator throws if the folder is
		// missing. Names are tried as both kinds of asset, and whatever is neither is passed over.
		for (const auto& file : std::filesystem::recursive_directory_iterator("content/" + folder))
		{
			const std::string name = file.path().stem().string();
			if (const auto model = Assets::Current().Find<PassiveSkillModel>(name))
				all.push_back(model);
			// Stages are not stored as a passive skill of their own, so they are wrapped in a
			// model here and tested like the others.
			if (const auto behaviour = Assets::Current().Find<EnemyBehaviourConfig>(name); behaviour && !behaviour->Stages.IsEmpty())
				all.push_back(std::make_shared<UnitStagesModel>(behaviour));
		}
		return all;
	}

	static void Attack(IUnit& unit)
	{
		const char* blow = unit.Team() == UnitType::Player ? "KorvexCombo" : "ThugPunch";
		unit.CombatManager().ActiveSkills().Get(blow)->Use(ButtonState::None, {});
	}

	// Waits first, so that blows and their effects can run out, and restores health after that, so
	// late damage is healed too. The units end up 1.2 apart, close enough for the next blows.
	void Calm(IUnit& unit)
	{
		Pass(2.5f);
		const bool isHero = unit.Team() == UnitType::Player;
		unit.Body().Transform().SetPosition({0, 0.02f, isHero ? -30 : -28.8f});
		unit.Health().Restore();
		unit.State().SetSkillEnergy(0);
		Pass(0.1f);
	}
};

} // namespace

TEST_F(EveryPassiveTest, IsGivenAndTakenInTheMiddleOfEverythingAndLeavesNothing)
{
	IUnit& hero = SpawnHero("Korvex");
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 1.2f});
	thug.Health().Init(1000); // as authored for whoever gets more of it for a while
	const std::vector<std::pair<IUnit*, Skills>> owners = {{&hero, FindSkills("skills")}, {&thug, FindSkills("enemies")}};
	for (const auto& [owner, skills] : owners)
	{
		IUnit& other = owner == &hero ? thug : hero;
		// With no skills found the loops below would pass without testing anything.
		EXPECT_FALSE(skills.empty());
		Calm(*owner);
		for (const auto& model : skills)
			for (const char* moment : {"StunHit", "LightHit", "HeavyHit"})
			{
				SCOPED_TRACE(Format("{0}, {1}", model->Key, moment));
				// Taken after Calm, as is the text it is compared with, so both describe a unit at
				// rest.
				const std::string before = Describe(*owner);
				Attack(*owner);
				Strike(*owner, other, "LightHit");
				Pass(0.1f);
				// The skill arrives 0.1 seconds into the owner's own attack, just before he is
				// hit, and goes 0.3 seconds after that hit. Both adding and removing thus fall
				// into the middle of something.
				owner->CombatManager().PassiveSkills().Add(model);
				Strike(other, *owner, moment);
				Pass(0.3f);
				owner->CombatManager().PassiveSkills().Remove(*model);
				// The other unit is calmed first and the owner last, so his health and energy are
				// freshly reset when he is described.
				Calm(other);
				Calm(*owner);
				EXPECT_EQ(Describe(*owner), before);
				EXPECT_THAT(Complaints(), IsEmpty());
			}
	}

	// And once all at the same time, until both are gone.
	for (const auto& [owner, skills] : owners)
		for (const auto& model : skills)
			owner->CombatManager().PassiveSkills().Add(model);
	Pass(0.5f);
	// The skills are not removed beforehand, so destroying their owners has to end them, and the
	// last second brings out errors from anything still running.
	thug.Body().Destroy();
	hero.Body().Destroy();
	Pass(1);
	EXPECT_THAT(Complaints(), IsEmpty());
}
