/*
 * Plays a finisher and then gives the unit a passive skill that makes it stronger. The finisher
 * adds the buff as its last step, through the combat manager's passive skills. While enabled, the
 * buff shows a vignette, raises the damage stat, equips claws and highlights the enemies near by;
 * disabling it goes through the same things and takes them back.
 */
#include "game/skills/finishers/ZovozizadFatalitySkill.h"

#include "engine/assets/ContentRule.h"
#include "engine/rendering/OutlineHighlight.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/IOutlineRenderer.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitEquipment.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/skills/passive/StatChanges.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatOperation.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitSkin.h"
#include "ui/battle/vignettes/CharacterVignetteViewModel.h"
#include "ui/navigation/IPopupProvider.h"

namespace rooftop {

namespace {

class ZovozizadFatalityAttackBuffSkill final : public AbstractPassiveSkill
{
public:
	// The multiplier is added to the stat, not multiplied with it: a stat of 1 with the default
	// 1.3 becomes 2.3.
	ZovozizadFatalityAttackBuffSkill(
		IUnit& unit, const ZovozizadFatalityAttackBuffSkillModel& model, IPopupProvider& popups, IOutlineRenderer& outlines)
		: AbstractPassiveSkill(unit, model), _model(model), _outlines(outlines),
		  _power({{StatOperation::Plus, {StatsUtility::BaseDamageMultiplier, model.DamageMultiplier}}}),
		  _vignette(popups.Get<CharacterVignetteViewModel>(true)) {}

private:
	void EnableOnUnit() override
	{
		_vignette->ShowVignette.Execute(_model.VignetteId);
		_power.AddTo(Unit().Stats());
		for (EquipmentId claw : _model.Claws)
		{
			// A claw that is already on is taken off first, so Equip starts without it.
			Unit().Equipment().Remove(claw);
			Unit().Equipment().Equip(claw);
		}
		ShowEnemies();
	}

	void DisableOnUnit() override
	{
		_vignette->HideVignette.Execute();
		_power.RemoveFrom(Unit().Stats());
		for (EquipmentId claw : _model.Claws)
			Unit().Equipment().Remove(claw);
		HideEnemies();
	}

	void ShowEnemies()
	{
		// The enemy's radius is taken off, so the distance runs from the unit's centre to his
		// edge: with the default 100 m, an enemy of radius 1 m is still lit at 101 m between
		// centres.
		for (const Ref<IUnit>& enemy : Unit().CombatManager().EnemyAround())
			if (enemy && DistanceBetweenCenters(Unit(), *enemy) - enemy->Body().Radius() <= _model.HighlightEnemiesDistance)
			{
				UnitHighlight& highlight = enemy->Skin().Highlight();
				highlight.EnableFresnel(1, 1, _model.FresnelColor, _model.FresnelActivationDuration);
				highlight.EnableOverlay(
					_model.OverlayStrength, _model.OverlayBlending, _model.OverlayColor, _model.OverlayActivationDuration);
				// The outline is optional: a skin without a scene object or an OutlineHighlight
				// still gets the fresnel and the overlay.
				if (const SceneObject* skin = enemy->Skin().Transform())
					if (auto* outline = skin->Find<OutlineHighlight>())
						_outlines.DrawWhileHighlighted(*outline);
				_shown.push_back(enemy);
			}
	}

	void HideEnemies()
	{
		for (const Ref<IUnit>& enemy : _shown)
			if (enemy)
			{
				enemy->Skin().Highlight().DisableFresnel(_model.FresnelFadeOutDuration);
				enemy->Skin().Highlight().DisableOverlay(_model.OverlayFadeOutDuration);
			}
		_shown.clear();
	}

	const ZovozizadFatalityAttackBuffSkillModel& _model;
	IOutlineRenderer& _outlines;
	const StatChanges _power;
	const std::shared_ptr<CharacterVignetteViewModel> _vignette;
	// The enemies that were lit at the start, so that the same ones are dimmed at the end however
	// far they have gone. Those who come near later are not lit.
	std::vector<Ref<IUnit>> _shown;
};

} // namespace

DESCRIBE_DERIVED(ZovozizadFatalityAttackBuffSkillModel, PassiveSkillModel, DamageMultiplier, HighlightEnemiesDistance, VignetteId,
	FresnelColor, FresnelActivationDuration, FresnelFadeOutDuration, OverlayColor, OverlayStrength, OverlayBlending,
	OverlayActivationDuration, OverlayFadeOutDuration, Claws)
MAKES(ZovozizadFatalityAttackBuffSkillModel, ZovozizadFatalityAttackBuffSkill)
DESCRIBE_DERIVED(ZovozizadFatalitySkillModel, ActiveSkillModel, FatalityAnimation, AttackBuff)
RULE(ZovozizadFatalitySkillModel, AttackBuff, Needed())
MAKES(ZovozizadFatalitySkillModel, ZovozizadFatalitySkill)

Flow<> ZovozizadFatalitySkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	co_await StartTrigger(_model.FatalityAnimation);
	// Stands after the awaits, so a sequence that is stopped earlier gives no buff.
	Unit().CombatManager().PassiveSkills().Add(_model.AttackBuff);
}

} // namespace rooftop
