/*
 * Makes its enemies up front and feeds them into the fight through portals. SpawnUnits creates one
 * per group, in order, so an enemy's index is also that of his group. Spawn opens idle portals,
 * SendThrough puts the next enemies at their doors, and StepOut lets each one in after a delay.
 * _sent is the shared cursor: whoever lies before it has been given to a portal and is not sent
 * again.
 */
#include "game/missions/waves/ArenaWaveController.h"

#include "base/AssertUtils.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/enemies/IEnemyController.h"
#include "game/missions/places/ArenaPortal.h"
#include "game/missions/waves/ArenaWavePhase.h"
#include "game/missions/waves/WaveFight.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

Flow<> ArenaWaveController::SpawnUnits(bool isOneAFrame)
{
	_units.clear();
	_sent = 0;
	for (const WaveUnitGroupConfig& group : _config.UnitGroupConfigs)
	{
		AssertUtils::NotNull(group.Preset, "Preset");
		// He has no real place yet; SendThrough moves him to a portal when his turn comes.
		IUnit& enemy = Fight().SpawnEnemy(group.Preset, {});
		_units.emplace_back(enemy);
		AddEnemy(enemy);
		if (isOneAFrame)
			co_await NextFrame();
	}
}

bool ArenaWaveController::IsInSight() const
{
	// One portal in sight is enough. Without portals this is false, even in a fight that doesn't
	// wait for the player.
	return std::ranges::any_of(_config.Portals,
		[this](const Ref<ArenaPortal>& portal) { return portal && Fight().IsInSight(portal->Object().Position()); });
}

void ArenaWaveController::LetFirstIn()
{
	Spawn(_config.TargetEnemyCount);
	Run(LeaveNobodyWaiting());
}

void ArenaWaveController::LetNextIn()
{
	if (std::ssize(AliveEnemies()) < _config.TargetEnemyCount)
		Spawn(1);
}

void ArenaWaveController::Spawn(int count)
{
	// Asked first, so that no portal opens once everybody has been sent.
	if (FindNextOutside(_sent) < 0)
		return;
	std::vector<Ref<ArenaPortal>> portals = ChoosePortals(count);
	for (const Ref<ArenaPortal>& portal : portals)
		portal->OpenArenaPortal();
	Run(SendThrough(std::move(portals)));
}

std::vector<Ref<ArenaPortal>> ArenaWaveController::ChoosePortals(int count) const
{
	const IThirdPersonCamera* eyes = _cameras.PlayerCamera();
	auto angle = [&](const Ref<ArenaPortal>& portal) {
		// Without a camera all angles are equal, and the stable sort keeps the order of the
		// config.
		if (!eyes)
			return 0.0f;
		const Vector3 way = portal->Object().Position() - eyes->Position();
		return Angle(Vector2Utility::ToHorizontalVector2(way), eyes->Forward());
	};
	std::vector<Ref<ArenaPortal>> idle;
	for (const Ref<ArenaPortal>& portal : _config.Portals)
		if (portal && portal->IsRunning() && !portal->IsPortalActive())
			idle.push_back(portal);
	std::ranges::stable_sort(idle, {}, angle);
	// The max keeps a negative count from becoming a huge unsigned size. With 3 idle portals, a
	// count of 5 leaves all 3, and a count of 2 leaves the first 2 of the sorted list.
	idle.resize(std::min<std::size_t>(idle.size(), std::max(count, 0)));
	return idle;
}

Flow<> ArenaWaveController::SendThrough(std::vector<Ref<ArenaPortal>> portals)
{
	for (const Ref<ArenaPortal>& portal : portals)
	{
		// Looked up anew for each portal, because this flow may pause for a frame and another
		// Spawn may move _sent meanwhile.
		const int next = FindNextOutside(_sent);
		if (next < 0 || !portal)
			co_return;
		// Moved on before the delay in StepOut, or else another portal could pick the same enemy
		// while he is on his way.
		_sent = next + 1;
		const SceneObject& door = portal->Object();
		_units[next]->Body().Transform().Place(door.Position(), door.Rotation());
		if (IEnemyController* mind = _units[next]->EnemyController())
			mind->SetSpawnPosition(door.Position(), door.Rotation());
		SetBirthplace(next, door.Position());
		// Runs beside this loop, so the delays overlap: 3 portals with a delay of 1 second take
		// about 1 second together, not 3.
		Run(StepOut(next));
		if (Fight().Features().IsOnlyOneEnemyActiveOnFrameEnabled)
			co_await NextFrame();
	}
}

Flow<> ArenaWaveController::StepOut(int index)
{
	co_await Seconds(_config.SpawnEnemyDelay);
	LetIn(index);
}

void ArenaWaveController::Activate(IUnit& enemy, int index)
{
	enemy.Body().Transform().SetActive(true);
	enemy.SetActive(true);
	if (IEnemyController* mind = enemy.EnemyController())
		mind->SetEnableAI(true);
	for (const Owned<ISpawnBehaviour>& behaviour : _config.UnitGroupConfigs[index].SpawnBehaviours)
		behaviour->Apply(enemy);
}

// A death may find all portals busy. If it was the last of those who fight, no other one would bring the next.
Flow<> ArenaWaveController::LeaveNobodyWaiting()
{
	while (true)
	{
		co_await Seconds(0.25f);
		if (!IsAnybodyThere())
			Spawn(1);
	}
}

bool ArenaWaveController::IsAnybodyThere() const
{
	// Somebody before _sent who is still outside has his portal and waits out the delay. With
	// _sent at 3, index 2 is on the way, while index 3 has no portal yet.
	const int next = FindNextOutside();
	const bool isOnTheWay = next >= 0 && next < _sent;
	return isOnTheWay || !AliveEnemies().empty();
}

bool ArenaWaveController::IsPlaceGone() const
{
	// An empty list counts as gone, since none_of is true for it.
	return std::ranges::none_of(_config.Portals, [](const Ref<ArenaPortal>& portal) { return IsStanding(portal.Get()); });
}

} // namespace rooftop
