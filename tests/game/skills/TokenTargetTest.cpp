#include "game/skills/active/TargetFromTokenSkill.h"

#include "game/enemies/IEnemyController.h"
#include "game/units/IPlayerProvider.h"
#include "studio/config/IConfigProviderService.h"
#include "tests/game/PartialUnit.h"
#include "tests/game/skills/SkillFixture.h"

using namespace rooftop;

namespace {

// Only Unit and TokenTarget carry meaning here; the rest is as neutral as the interface allows.
// Owner is a reference and has to outlive it.
struct OneMind : IEnemyController
{
	explicit OneMind(IUnit& unit) : Owner(unit) {}

	IUnit& Unit() const override { return Owner; }
	void SetSettings(std::shared_ptr<const EnemyBehaviourConfig>, rooftop::BotsBrainId, EnemyGroupId, int) override {}
	const EnemyBehaviourConfig* BehaviourConfig() const override { return nullptr; }
	rooftop::BotsBrainId BotsBrainId() const override { return {}; }
	EnemyGroupId EnemyGroup() const override { return {}; }
	void SetSpawnPosition(const Vector3&, const Quaternion&) override {}
	void SetHasSpawningPoint(bool) override {}
	bool EnableAI() const override { return true; }
	void SetEnableAI(bool) override {}
	void SetAfraid(bool) override {}
	IUnit* Target() const override { return nullptr; }
	IUnit* TokenTarget() const override { return Turn; }
	void MoveToDirection(const Vector3&, bool) override {}
	std::string_view CurrentMoveTactic() const override { return {}; }
	std::string_view DebugState() const override { return {}; }

	IUnit& Owner;
	IUnit* Turn = nullptr;
};

struct OnePlayer : IPlayerProvider
{
	IUnit* Player() const override { return Hero; }
	const Event<IUnit&>& OnSpawnPlayer() const override { return Spawned; }
	// Nothing here should ask for this or for the battle state, so asking throws instead of
	// passing off a made-up value.
	const Property<int>& Health() const override { throw NotImplementedException("Health"); }
	const Property<bool>& IsInBattle() const override { throw NotImplementedException("IsInBattle"); }

	IUnit* Hero = nullptr;
	Event<IUnit&> Spawned;
};

struct Unconfigured : IConfigProviderService
{
	// Finds nothing, whatever is asked for, so the skill has to manage without configuration.
	const void* Find(const Description&) const override { return nullptr; }
};

// Makes Target callable from the test.
struct Lunge : TargetFromTokenSkill
{
	Lunge(IUnit& unit, const ActiveSkillModel& model, const IConfigProviderService& configs, const IPlayerProvider& players)
		: TargetFromTokenSkill(unit, model, configs, players) {}

	using TargetFromTokenSkill::Target;
	// Waits a second so that the skill is still running while the targets change; the test passes
	// no time at all.
	Flow<> SkillSequence() override { co_await Seconds(1); }
};

using TokenTargetTest = SkillFixture;

} // namespace

TEST_F(TokenTargetTest, AnEnemyGoesForWhoseTurnItIsNowElseForThePlayer)
{
	IUnit &ally = AddEnemy({0, 0, 1}), &first = AddEnemy({0, 0, 2}), &second = AddEnemy({0, 0, 3});
	OneMind mind(Hero());
	// The fixture's hero plays the enemy. It now points to a local object, so the pointer is taken
	// back at the end of the test, before mind is gone.
	static_cast<PartialUnit&>(Hero()).EnemyControllerPart = &mind;
	OnePlayer players;
	players.Hero = &first;
	Unconfigured configs;
	const auto model = NewSkill("Lunge");
	Lunge lunge(Hero(), *model, configs, players);
	lunge.Use(ButtonState::None, {});
	EXPECT_EQ(lunge.Target(), &first);
	// Changed after Use, and yet it counts at once: the target is worked out at each question and
	// not fixed at the start.
	mind.Turn = &ally;
	EXPECT_EQ(lunge.Target(), &ally);
	mind.Turn = nullptr; // he is gone
	// With nobody's turn left, the fallback must also be the present player and not the one from
	// before.
	players.Hero = &second;
	EXPECT_EQ(lunge.Target(), &second);
	lunge.Interrupt();
	static_cast<PartialUnit&>(Hero()).EnemyControllerPart = nullptr;
}
