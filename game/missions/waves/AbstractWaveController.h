#pragma once

#include "base/Ref.h"
#include "base/events/Property.h"
#include "base/maths/Vector3.h"
#include "engine/flow/Flows.h"

namespace rooftop {

class Component;
class IUnit;
class WaveFight;

// The enemies of one wave, from their birth until nothing is left of them. First they are made, hidden; then they come in.
// A fight is won by their health, which includes those who are still to come. Nobody can hold it up: who vanishes has no
// health any more, and who falls out of the world, or gets onto a roof, returns.
class AbstractWaveController
{
public:
	virtual ~AbstractWaveController();

	// Makes all enemies, one in each frame if the game's features say so. Only works once, and again after `Clear`.
	Flow<> Prepare();
	void PrepareSync(); // the same, all in this frame

	// The enemies come in, also one in each frame or all at once. For each that dies, another one comes in sooner.
	void Enter();

	void Clear();

	// The health of all enemies together. Listeners hear of a death before it is counted.
	const Property<int>& CurrentHealth() const { return _currentHealth; }
	int MaxHealth() const;
	float Progress() const; // 1 when all are beaten; 0 if there never was anybody

	std::vector<Ref<IUnit>> AliveEnemies() const; // who have come in

	// The place of the fight has vanished with everybody, so it can't be won any more.
	const Event<>& OnLost() const { return _onLost; }

protected:
	explicit AbstractWaveController(WaveFight& fight) : _fight(fight) {}

	WaveFight& Fight() const { return _fight; }

	// Makes the enemies, calls `AddEnemy` for each, and waits a frame after each if `isOneAFrame`.
	virtual Flow<> SpawnUnits(bool isOneAFrame) = 0;
	void AddEnemy(IUnit& enemy);

	// Whether the player could see a place where enemies come in. As soon as he could, the first ones do.
	virtual bool IsInSight() const;

	// These choose who comes in at the beginning, and who after a death. By default all come, and then whoever is left.
	virtual void LetFirstIn();
	virtual void LetNextIn();
	void LetIn(int index);                               // enemies are counted in the order in which they were added
	int FindNextOutside(int from = 0) const;             // -1 if nobody waits any more
	void SetBirthplace(int index, const Vector3& place); // where he returns to if he falls out of the world

	virtual void Activate(IUnit& enemy, int index) = 0;
	virtual bool IsPlaceGone() const = 0;
	static bool IsStanding(const Component* place);

	// The steps end when the wave is cleared.
	void Run(Flow<> steps) { _flows.Start(std::move(steps)); }

private:
	struct Enemy
	{
		int Health() const;

		Ref<IUnit> Unit;
		Vector3 Birthplace;
		int MaxHealth = 0; // also of somebody who is gone
		bool IsIn = false;
		bool IsCounted = false;
		int SecondsAstray = 0;
	};

	Flow<> Prepare(bool isOneAFrame);
	Flow<> WaitForPlayer();
	Flow<> LetInOneByOne();
	void Look();
	void CountDead();
	void Stop(IUnit& enemy);
	Flow<> BringBackFallen();

	WaveFight& _fight;
	std::vector<Enemy> _enemies;
	Property<int> _currentHealth;
	Event<> _onLost;
	bool _isPrepared = false;
	Subscription _eachFrame;
	Flows _flows;
};

} // namespace rooftop
