/*
 * Keeps a unit on guard, either for a set time or until something outside ends the skill.
 * ZidoDecodingSkill builds on the endless guard of DefendSkill: it adds a panel and a passive
 * shield before the guard begins, and its FinalizeSkill takes both away.
 */
#include "game/skills/defence/GuardSkills.h"

#include "engine/assets/ContentRule.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/core/IAssetDatabase.h"
#include "studio/scene/IGameObjectFactory.h"

namespace rooftop {

DESCRIBE_DERIVED(BlockSkillModel, ActiveSkillModel, BlockAnimation, BlockDuration)
MAKES(BlockSkillModel, BlockSkill)
DESCRIBE_DERIVED(DefendSkillModel, ActiveSkillModel, LoopAnimation)
MAKES(DefendSkillModel, DefendSkill)
DESCRIBE_DERIVED(ZidoDecodingSkillModel, DefendSkillModel, ShieldPassiveSkill, DecodingPanelAssetId)
RULE(ZidoDecodingSkillModel, ShieldPassiveSkill, Needed())
MAKES(ZidoDecodingSkillModel, ZidoDecodingSkill)

Flow<> BlockSkill::SkillSequence()
{
	// Stays set through the whole block; FinalizeSkill resets it.
	Unit().Animator().ToggleTrigger(UnitAnimatorUtility::DefendTransitionTrigger);
	Unit().Animator().SetTrigger(_model.BlockAnimation);
	co_await Seconds(_model.BlockDuration);
}

void BlockSkill::FinalizeSkill() { Unit().Animator().ResetTrigger(UnitAnimatorUtility::DefendTransitionTrigger); }

Flow<> DefendSkill::SkillSequence()
{
	co_await StartTrigger(_model.LoopAnimation);
	// The condition is never true, so the sequence can't end by itself.
	co_await Until([] { return false; });
}

Flow<> ZidoDecodingSkill::SkillSequence()
{
	// The panel and the shield have to come first: the guard awaited below never returns, so a
	// step after it wouldn't run.
	SetUpPanel();
	Unit().CombatManager().PassiveSkills().Add(_model.ShieldPassiveSkill);
	co_await DefendSkill::SkillSequence();
}

void ZidoDecodingSkill::SetUpPanel()
{
	const SceneObject& body = Unit().Body().Transform();
	SceneObject& panel = _objects.Instantiate(*_assets.GetGameObject(_model.DecodingPanelAssetId), body.Rotation(), false);
	panel.SetPosition(body.Position());
	_panel = panel;
}

void ZidoDecodingSkill::FinalizeSkill()
{
	// The panel may be missing, if the skill ends before SetUpPanel or something else has
	// destroyed it.
	if (_panel)
		_panel->Destroy();
	_panel = nullptr;
	Unit().CombatManager().PassiveSkills().Remove(*_model.ShieldPassiveSkill);
}

} // namespace rooftop
