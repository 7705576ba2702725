/*
 * Brings a dead unit back to play: first its layer, object, health and attributes, then a
 * protection that lasts as long as the flicker, and last the animator and the listeners. A unit
 * without Dead is left alone.
 */
#include "game/combat/death/PlayerDeathHandler.h"

#include "engine/rendering/Renderer.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSettings.h"
#include "game/units/UnitSkin.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

void PlayerDeathHandler::Revive()
{
	IUnitAttributesState& attributes = Unit().State().Attributes();
	if (!attributes.Has(UnitAttribute::Dead))
		return;
	RestoreLayer(Unit());
	Unit().SetActive(true);
	Unit().Health().Restore();
	// Has to be read before Reset, and applied after it.
	const std::vector<UnitAttribute> saved = Unit().Settings().SavedOf(attributes); // his mission goes on
	attributes.Reset();
	attributes.TryApply(saved);
	Unit().CombatManager().PassiveSkills().Refresh(); // those that give attributes give them anew

	// A flicker from an earlier revival may still run. Stop below keeps its callback from coming,
	// so its protection is taken back here.
	_protection.TakeBack();
	_protection.Apply(Unit(), UnitAttribute::Invulnerable);
	const auto renderers = Unit().Skin().ActiveRenderers();
	_routine.Stop();
	_routine.Start(CoroutineExtention::FlickerCoroutine(
		{renderers.begin(), renderers.end()}, 0, 2, [this] { _protection.TakeBack(); }));

	Unit().Animator().Death(false, 0);
	FireReviveEvent();
}

} // namespace rooftop
