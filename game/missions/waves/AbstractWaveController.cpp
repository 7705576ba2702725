/*
 * Runs one wave of enemies from spawning to removal. `Prepare` fills `_enemies` through
 * `SpawnUnits`; `Enter` then starts two flows, one that waits until the player could see a
 * birthplace and lets the enemies in, and one that fetches back whoever got lost. From then on
 * `Look` runs in each frame: it sums up the health, tells the listeners, counts the dead and lets
 * others in for them. `Prepare` has to be over before `Enter`, since an empty list ends the wait
 * at once and by default nobody is let in.
 */
#include "game/missions/waves/AbstractWaveController.h"

#include "base/Log.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/core/TryTo.h"
#include "game/enemies/IEnemyController.h"
#include "game/missions/waves/WaveFight.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "studio/routines/WatchEachFrame.h"

#include <algorithm>
#include <cmath>
#include <ranges>

namespace rooftop {

int AbstractWaveController::Enemy::Health() const { return Unit ? Unit->Health().CurrentHp() : 0; }

AbstractWaveController::~AbstractWaveController() { Clear(); }

Flow<> AbstractWaveController::Prepare() { return Prepare(_fight.Features().IsOnlyOneEnemySpawnOnFrameEnabled); }

void AbstractWaveController::PrepareSync() { _flows.Start(Prepare(false)); }

Flow<> AbstractWaveController::Prepare(bool isOneAFrame)
{
	if (_isPrepared)
		co_return;
	co_await SpawnUnits(isOneAFrame);
	std::string names;
	for (const Enemy& enemy : _enemies)
		if (enemy.Unit)
			names.append(enemy.Unit->Stats().Preset().Id.View()).append(", ");
	Log::Current().Write(LogType::Log, "Spawned units: " + names);
	_isPrepared = true;
	Look();
}

void AbstractWaveController::AddEnemy(IUnit& enemy)
{
	_enemies.push_back({.Unit = enemy, .Birthplace = enemy.Body().Position()});
}

void AbstractWaveController::Enter()
{
	_flows.Start(BringBackFallen());
	_flows.Start(WaitForPlayer());
}

// Enemies cost nothing until the player could see them.
Flow<> AbstractWaveController::WaitForPlayer()
{
	// Until somebody is in sight, a look every half second keeps the health up to date; an empty
	// wave doesn't wait at all.
	while (!_enemies.empty() && !IsInSight())
	{
		Look();
		co_await Seconds(0.5f);
	}
	_eachFrame = EachFrame().Subscribe([this] { Look(); });
	LetFirstIn();
}

void AbstractWaveController::LetFirstIn()
{
	if (_fight.Features().IsOnlyOneEnemyActiveOnFrameEnabled)
		_flows.Start(LetInOneByOne());
	else
		for (int i = 0; i < static_cast<int>(_enemies.size()); ++i)
			LetIn(i);
}

bool AbstractWaveController::IsInSight() const
{
	return std::ranges::any_of(_enemies, [this](const Enemy& enemy) { return _fight.IsInSight(enemy.Birthplace); });
}

Flow<> AbstractWaveController::LetInOneByOne()
{
	for (int i = 0; i < static_cast<int>(_enemies.size()); ++i)
	{
		LetIn(i);
		co_await NextFrame();
	}
}

void AbstractWaveController::LetIn(int index)
{
	Ref<IUnit> unit = _enemies[index].Unit;
	// He is marked as in even if he has vanished, so nobody is let in twice: if a death brings in
	// number 5 early, `LetInOneByOne` later passes over him.
	if (std::exchange(_enemies[index].IsIn, true) || !unit)
		return;
	// `unit` is asked again, since he may have vanished while `Activate` failed.
	if (!TryTo("let an enemy in", [&] { Activate(*unit, index); }) && unit)
		unit->Body().Destroy(); // or else nobody could ever beat him
}

void AbstractWaveController::LetNextIn()
{
	if (const int next = FindNextOutside(); next >= 0)
		LetIn(next);
}

int AbstractWaveController::FindNextOutside(int from) const
{
	for (int i = from; i < std::ssize(_enemies); ++i)
		if (!_enemies[i].IsIn && _enemies[i].Health() > 0)
			return i;
	return -1;
}

void AbstractWaveController::SetBirthplace(int index, const Vector3& place) { _enemies[index].Birthplace = place; }

// Listeners may clear this wave in the middle of this function.
void AbstractWaveController::Look()
{
	int health = 0;
	for (Enemy& enemy : _enemies)
	{
		health += enemy.Health();
		// The last known maximum stays when the unit is gone, so his lost health still counts as
		// progress.
		if (enemy.Unit)
			enemy.MaxHealth = enemy.Unit->Health().MaxHp();
		else if (!enemy.IsCounted && IsPlaceGone())
		{
			// Ended first, so that the next frame doesn't tell it again; nothing touches
			// `_enemies` after `Tell`, since a listener may have cleared them.
			_eachFrame.End();
			return _onLost.Tell();
		}
	}
	// If a listener clears the wave here, `Clear` counts the fresh deaths itself and `CountDead`
	// then finds nobody.
	_currentHealth.Set(health);
	CountDead();
}

void AbstractWaveController::CountDead()
{
	// Index and size are read anew in each step, since counting a kill or letting somebody in may
	// change the list.
	for (std::size_t i = 0; i < _enemies.size(); ++i)
	{
		if (_enemies[i].Health() > 0 || std::exchange(_enemies[i].IsCounted, true))
			continue;
		if (_enemies[i].Unit) // a unit that has just vanished wasn't beaten
			_fight.CountKill();
		LetNextIn();
	}
}

// Objects below a destroyed one are destroyed only at the end of the frame.
bool AbstractWaveController::IsStanding(const Component* place)
{
	const SceneObject* object = place ? &place->Object() : nullptr;
	while (object && !object->IsGone() && object->Parent())
		object = object->Parent();
	return object && !object->IsGone();
}

// Blows may throw somebody off the street, where nobody could follow him, or onto a roof or into a canal, from where he doesn't
// find back.
Flow<> AbstractWaveController::BringBackFallen()
{
	constexpr float Storey = 2.5f; // metres above or below where he came in
	while (true)
	{
		co_await Seconds(1);
		for (Enemy& enemy : _enemies)
		{
			if (!enemy.IsIn || enemy.Health() == 0)
				continue;
			const bool hasGround = enemy.Unit->Detector().HasSurface(Vector3::Up, -Vector3::Up, 3).has_value();
			const bool isElsewhere = std::abs(enemy.Unit->Body().Position().y - enemy.Birthplace.y) > Storey;
			// The loop runs once a second, so this counts seconds, and one good second sets it
			// back to 0. Somebody on a roof 6 metres above his birthplace returns at the 20th
			// count, somebody without ground at the 5th; after 8 seconds on the roof, losing the
			// ground brings him back at the next count.
			enemy.SecondsAstray = hasGround && !isElsewhere ? 0 : enemy.SecondsAstray + 1;
			if (enemy.SecondsAstray < (hasGround ? 20 : 5))
				continue;
			enemy.SecondsAstray = 0;
			enemy.Unit->Body().SetVelocity({});
			enemy.Unit->Body().Transform().SetPosition(enemy.Birthplace);
			enemy.Unit->CombatManager().ReactionManager().InterruptAll(); // or else he would die of the whole fall
			enemy.Unit->State().Attributes().TryRemove(UnitAttribute::InAir);
		}
	}
}

// First all enemies stop, since disabling one still needs the brain that leads it.
void AbstractWaveController::Clear()
{
	// The flows end first, so that nobody is let in or brought back meanwhile.
	_flows.Stop();
	_eachFrame.End();
	_isPrepared = false;
	// The list is emptied before any kill is counted, so whoever calls back into the wave finds
	// nobody, and no enemy is counted or destroyed twice.
	const std::vector<Enemy> enemies = std::exchange(_enemies, {});
	for (const Enemy& enemy : enemies)
		if (enemy.Unit && enemy.Health() == 0 && !enemy.IsCounted)
			_fight.CountKill();
	for (const Enemy& enemy : enemies | std::views::reverse)
		if (enemy.Unit)
			TryTo("stop an enemy", [&] { Stop(*enemy.Unit); });
	for (const Enemy& enemy : enemies)
	{
		if (!enemy.Unit)
			continue;
		if (auto* weapons = enemy.Unit->Body().Transform().Find<IWeaponsManager>())
			TryTo("take an enemy's weapon away", [&] { weapons->CleanDroppedWeapon(); });
		enemy.Unit->Body().Destroy();
	}
}

void AbstractWaveController::Stop(IUnit& enemy)
{
	if (IEnemyController* mind = enemy.EnemyController())
		mind->SetEnableAI(false);
	SceneObject& body = enemy.Body().Transform();
	body.SetActive(false);
	_fight.Signals().Tell(HideAlertSignal{body.Name()});
}

int AbstractWaveController::MaxHealth() const
{
	int health = 0;
	for (const Enemy& enemy : _enemies)
		health += enemy.MaxHealth;
	return health;
}

float AbstractWaveController::Progress() const
{
	const int maxHealth = MaxHealth();
	// Of three enemies with 100 each, one beaten and one at 50 leave 150 of 300, which gives 0.5.
	// Before the first look the maximum is 0, and nothing may be divided by it.
	return maxHealth == 0 ? 0 : 1 - static_cast<float>(_currentHealth.Value()) / static_cast<float>(maxHealth);
}

std::vector<Ref<IUnit>> AbstractWaveController::AliveEnemies() const
{
	std::vector<Ref<IUnit>> alive;
	// `Health` is 0 without a unit, so there is a unit whenever its body is asked for.
	for (const Enemy& enemy : _enemies)
		if (enemy.Health() > 0 && enemy.Unit->Body().Transform().IsActive())
			alive.push_back(enemy.Unit);
	return alive;
}

} // namespace rooftop
