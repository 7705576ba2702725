/*
 * Plays single mission phases in a running world and checks what they change in enemies, the
 * player, the squad and the scene, and what is taken back afterwards. A test fills a config, hands
 * it to Play, which begins and enters the phase, and then looks at the world. Phase refers to the
 * one begun last, so a test that needs two phases at a time has to keep the earlier pointer
 * itself.
 */
#include "base/records/Copy.h"
#include "engine/assets/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/BotsBrainId.h"
#include "game/enemies/IEnemyController.h"
#include "game/flow/IReviveCharacterRequest.h"
#include "game/missions/phases/EnemyGroupPhases.h"
#include "game/missions/phases/EnvironmentPhases.h"
#include "game/missions/phases/PlayerPhases.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"
#include "studio/scene/IGameObjectRegistry.h"
#include "tests/game/missions/PhaseWorld.h"
#include "ui/battle/squad/RespawnViewModel.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct SettingPhasesTest : PhaseWorld
{
	IUnit& SpawnMember(const char* group)
	{
		// The extra skill goes into a copy, so the preset in the database stays as it was for
		// whoever is spawned next.
		const auto thug = std::shared_ptr<UnitPreset>(CopyOf(*Get<IUnitsDatabase>().Get(UnitId("Thug"))).Share());
		thug->Skills.PassiveSkills.Add(Assets::Current().Get<PassiveSkillModel>("KorvexMomentum"));
		IUnit& enemy = Get<IUnitFactory>().SpawnEnemy(thug, {0, 0.1f, 0}, {}, {}, EnemyGroupId(group), true);
		enemy.SetActive(true);
		enemy.EnemyController()->SetEnableAI(true);
		return enemy;
	}

	// Fits configs that have both IsEnabled and EnemyGroupId. The group is always "Gang", so a
	// member spawned into another group serves as the control.
	template<class Config>
	void Set(bool isEnabled)
	{
		auto change = std::make_shared<Config>();
		change->IsEnabled = isEnabled;
		change->EnemyGroupId = EnemyGroupId("Gang");
		Play(change);
	}

	// Expects the phase to be over as soon as Enter returns, so a phase that waits for something
	// can't go through here and needs Begin alone. Phase is still set afterwards, which lets the
	// caller Clear it.
	template<class Config>
	void Play(std::shared_ptr<Config> config)
	{
		Begin(std::move(config));
		Pass(0.1f);
		Phase->Enter();
		EXPECT_TRUE(IsOver);
	}

	bool Has(UnitAttribute attribute) { return Get<IPlayerProvider>().Player()->State().Attributes().Has(attribute); }
};

int CountWorking(const IUnit& unit)
{
	return static_cast<int>(std::ranges::count_if(unit.CombatManager().PassiveSkills().Skills(),
		[](const auto& skill) { return skill->IsEnabled() && skill->IsActive(); }));
}

} // namespace

TEST_F(SettingPhasesTest, AGroupChangesAndNobodyElse)
{
	IUnit& member = SpawnMember("Gang");
	IUnit& other = SpawnMember("Others");
	const int skills = CountWorking(member);
	ASSERT_GT(skills, 0);
	// Starting with false matters: in the second round skills and AI are switched on while the
	// member's object is still inactive from the first, and only the last phase of the round wakes
	// it. The third round repeats true, which must leave the count of skills at the same number.
	for (bool isEnabled : {false, true, true})
	{
		Set<SetEnemyPassiveSkillEnablePhaseConfig>(isEnabled);
		EXPECT_EQ(CountWorking(member), isEnabled ? skills : 0);
		Set<SetEnemyAIEnablePhaseConfig>(isEnabled);
		EXPECT_EQ(member.EnemyController()->EnableAI(), isEnabled);
		Set<SetEnemyEnablePhaseConfig>(isEnabled);
		EXPECT_EQ(member.Body().Transform().IsActive(), isEnabled) << "also whoever is switched off is found";

		EXPECT_EQ(CountWorking(other), skills);
		EXPECT_TRUE(other.EnemyController()->EnableAI());
		EXPECT_TRUE(other.Body().Transform().IsActive());
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(SettingPhasesTest, WhatAMissionAddsToThePlayerGoesWithIt)
{
	SpawnHero("Korvex").State().Attributes().TryApply(UnitAttribute::HasAgro);
	auto change = std::make_shared<SetPlayerAttributesPhaseConfig>();
	// HasAgro is on the hero already and WallHanging is in both lists. Removal has the last word,
	// so WallHanging is absent after Enter. Clear then takes back only what the phase itself
	// brought: InDelivery goes, HasAgro stays.
	change->AttributesToAdd = {UnitAttribute::InDelivery, UnitAttribute::HasAgro, UnitAttribute::WallHanging};
	change->AttributesToRemove = {UnitAttribute::WallHanging};
	Play(change);
	EXPECT_TRUE(Has(UnitAttribute::InDelivery));
	EXPECT_FALSE(Has(UnitAttribute::WallHanging));
	Phase->Clear();
	EXPECT_FALSE(Has(UnitAttribute::InDelivery));
	EXPECT_TRUE(Has(UnitAttribute::HasAgro)) << "he had it before";
}

TEST_F(SettingPhasesTest, AMissionMayGoWhileACutsceneHidesTheHero)
{
	IUnit& hero = SpawnHero("Korvex");
	Pass(0.1f);
	auto still = std::make_shared<SetPlayerRootMotionPhaseConfig>();
	still->IsDisable = true;
	Play(still);
	// The skin is moved away from its body and the body is switched off before Clear, so the phase
	// has to give root motion back on an inactive hero, and without a complaint.
	hero.Skin().Transform()->SetLocalPosition({0, 0, 0.5f});
	hero.Body().Transform().SetActive(false);
	Phase->Clear();
	EXPECT_FALSE(hero.Movement().DisableRootMotion());
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(SettingPhasesTest, ALentHeroGoesAlsoIfItNeverCameToThat)
{
	auto& squad = Get<IHeroesSquadService>();
	const CharacterId own = squad.SelectedMember().CharacterId();
	// The first round enters the ending phase, the second only clears it, as when a mission is
	// left early. Both must return the squad to its own hero, and the second round also relies on
	// the first having done so.
	for (bool isReached : {true, false})
	{
		Begin(std::make_shared<RemoveTemporaryCharacterPhaseConfig>());
		// Play puts the lending phase into Phase, so the ending one, begun before it, is kept
		// here.
		const std::shared_ptr<IPhase> end = Phase;
		auto lend = std::make_shared<AddTemporaryCharacterPhaseConfig>();
		lend->TemporaryCharacterContent = TemporaryCharacterContent(CharacterId::Ruved, 3);
		Play(lend);
		EXPECT_EQ(squad.SelectedMember().CharacterId(), CharacterId::Ruved);
		if (isReached)
			end->Enter();
		else
			end->Clear();
		EXPECT_EQ(squad.SelectedMember().CharacterId(), own);
		EXPECT_FALSE(Game.Get<ICharacterService>()->IsTemporaryCharacter(CharacterId::Ruved));
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(SettingPhasesTest, WhoeverBuysTheLentHeroHasHimOnceAndKeepsHim)
{
	auto& squad = Get<IHeroesSquadService>();
	const CharacterId own = squad.SelectedMember().CharacterId();
	Begin(std::make_shared<RemoveTemporaryCharacterPhaseConfig>());
	const std::shared_ptr<IPhase> end = Phase;
	auto lend = std::make_shared<AddTemporaryCharacterPhaseConfig>();
	lend->TemporaryCharacterContent = TemporaryCharacterContent(CharacterId::Ruved, 3);
	Play(lend);
	// The purchase comes while the same hero is still lent, so the squad could end up with him
	// twice. The count of 2 at the end stands for the own hero and one Ruved, who is not removed
	// with the loan.
	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterContent>(CharacterId::Ruved, 1));
	squad.SetSelectedMemberHealth(0);
	EXPECT_EQ(Get<IReviveCharacterRequest>().GetRespawnOptionType(), RespawnButtonOption::Restart) << "there is nobody else";
	end->Enter();
	EXPECT_EQ(squad.SelectedMember().CharacterId(), own);
	EXPECT_EQ(squad.Members().Count(), 2);
}

TEST_F(SettingPhasesTest, ATemplateStandsAtAPointAndIsFoundByItsName)
{
	auto place = std::make_shared<InstantiateMissionEnvironmentPhaseConfig>();
	place->MissionPoint = SpawnPointId("Quay");
	place->MissionEnvironmentPrefab = GameObjectAssetId("TestersPoint");
	Begin(place);
	Pass(0.1f);
	const auto& registry = Get<IGameObjectRegistry>();
	// The name is made of the point and a fixed ending: "Quay" gives "Quay_MissionEnvironment".
	ASSERT_EQ(registry.FindGameObjects("Quay_MissionEnvironment").size(), 1u);
	const Ref<SceneObject> object = registry.FindGameObjects("Quay_MissionEnvironment")[0];
	EXPECT_EQ(object->Position(), Vector3(0, 0.15f, 53));

	auto hide = std::make_shared<SetMissionEnvironmentActivePhaseConfig>();
	// Kept because Play replaces Phase, and it is the Clear of this phase that destroys the
	// object. The config of the other phase then refers to nothing, and playing it again must
	// still finish at once.
	const std::shared_ptr<IPhase> standing = Phase;
	hide->MissionEnvironmentGameObject = object;
	Play(hide);
	EXPECT_FALSE(object->IsActive());
	standing->Clear();
	EXPECT_FALSE(object);
	EXPECT_THAT(registry.FindGameObjects("Quay_MissionEnvironment"), IsEmpty());
	Play(hide); // there is nothing any more
	EXPECT_THAT(Complaints(), IsEmpty());
}
