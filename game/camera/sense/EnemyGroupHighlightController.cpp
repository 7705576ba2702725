/*
 * Turns signals into highlights on the enemies around the player. Each of the three signals ends
 * in `Highlight`, which is given the closest mission's group, a named group or an empty id. It
 * switches on the marks of the group's members and switches off the others, so a new group
 * replaces the old one.
 */
#include "game/camera/sense/EnemyGroupHighlightController.h"

#include "base/events/SignalBus.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/IHeroSenseObject.h"
#include "game/combat/ICombatManager.h"
#include "game/enemies/IEnemyGroupService.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/MissionProviders.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

void EnemyGroupHighlightController::Initialize()
{
	_listeners.push_back(_signals.Subscribe<ActivateEnemiesIndicatorSignal>([this] { HighlightClosestMission(); }));
	_listeners.push_back(_signals.Subscribe<ActivateEnemyGroupIndicatorsSignal>(
		[this](const ActivateEnemyGroupIndicatorsSignal& signal) { Highlight(signal.GroupId); }));
	// An empty id has no members, so the marks of all enemies around are switched off.
	_listeners.push_back(_signals.Subscribe<DeactivateEnemyIndicatorsSignal>([this] { Highlight({}); }));
}

void EnemyGroupHighlightController::HighlightClosestMission()
{
	// Without a mission the present highlights stay.
	if (const auto mission = _missions.Get())
		Highlight(mission->MissionEnvironmentId().EnemyGroup());
}

void EnemyGroupHighlightController::Highlight(const EnemyGroupId& group)
{
	const IUnit* player = _players.Player();
	if (!player)
		return;
	const std::vector<Ref<IUnit>> members = group == EnemyGroupId() ? std::vector<Ref<IUnit>>() : _groups.Get(group);
	const std::span<const Ref<IUnit>> around = player->CombatManager().EnemyAround();
	// Goes through a copy, because switching a mark can tell signals, and their listeners might
	// change the enemies around.
	for (const Ref<IUnit>& enemy : std::vector(around.begin(), around.end()))
	{
		auto* mark = enemy ? enemy->Body().Transform().FindInChildren<IHeroSenseObject>() : nullptr;
		if (!mark)
			continue;
		// Members of the group who aren't around the player are never reached here.
		if (std::ranges::find(members, enemy) != members.end())
			mark->EnableHighlight();
		else
			mark->DisableHighlight();
	}
}

} // namespace rooftop
