#pragma once

#include "game/enemies/BrainConfig.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/IBotsBrain.h"
#include "game/skills/SkillModel.h"
#include "game/units/UnitPreset.h"
#include "tests/game/combat/FightWorld.h"

#include <functional>

namespace rooftop {

class IEnemyController;

// A brawl in the started game: thugs with a brain, and a blow that takes half a second and hurts nobody.
class BrawlWorld : public FightWorld
{
protected:
	BrawlWorld();

	IUnit& SpawnTarget(const Vector3& place = {}); // a hero whom all may attack
	IUnit& SpawnThug(const Vector3& place);        // who thinks for himself
	void TakeInstead(std::string_view kind);       // of thugs, from now on

	static IEnemyController& MindOf(const IUnit& unit);
	std::string StateOf(const IUnit& unit); // "Wait"

	// In place of the brain that leads those who are spawned from now on.
	void LeadBy(BrainConfig config);

	// Looks at them in each frame for so long.
	void Watch(float seconds, const std::function<void()>& look);

	std::vector<std::string> WatchStates(const IUnit& unit, float seconds); // one after another

	// A skill that takes half a second. Each use is told below.
	std::shared_ptr<ActiveSkillModel> NewBlow(std::string key);

	struct Blow
	{
		std::string Skill;
		Ref<IUnit> Who;
		Ref<IUnit> Whom;
		float Distance = 0;
	};
	std::vector<Blow> Blows;
	int StrikingNow = 0;
	std::function<void(IUnit& who)> WhenStriking = [](IUnit&) {};

	EnemyBehaviourConfig& Behaviour() { return *_behaviour; } // of those who are spawned from now on
	std::unique_ptr<IBotsBrain> Brain;

private:
	void StartBrain();

	std::shared_ptr<EnemyBehaviourConfig> _behaviour;
	std::shared_ptr<const UnitPreset> _preset;
};

} // namespace rooftop
