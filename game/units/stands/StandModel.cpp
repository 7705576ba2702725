/*
 * Builds a hero's model through the unit animator factory and keeps it as the one object on the
 * stand. Replace creates the new model, poses it from the preset, and only then destroys the old
 * one. HideDanger works on the model that Replace stored, so Replace must have run first.
 */
#include "game/units/stands/StandModel.h"

#include "engine/animation/Animator.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitFactory.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"
#include "game/units/animator/DangerIndicator.h"

namespace rooftop {

namespace {

void SetLayerOfAll(SceneObject& object, Layer layer)
{
	// Setting the layer of a parent alone would leave its children on theirs, hence the walk down
	// the whole tree.
	object.SetLayer(layer);
	for (SceneObject& child : object.Children())
		SetLayerOfAll(child, layer);
}

} // namespace

const UnitSkin& StandModel::Replace(IUnitAnimatorFactory& animators, const UnitPreset& preset, const Skin& skin,
	const CharacterSkinId& skinId, SceneObject& root, int moveStyle)
{
	IUnitAnimator& animator = animators.CreateUnitAnimator(skin, root, skinId);
	const UnitStandAnimationConfig& pose = preset.StandConfig;
	animator.SetStyles({{pose.Idle, {pose.Idle}, moveStyle}, {}}, true);

	SceneObject& model = *animator.Skin().Transform();
	model.SetLocal({pose.StandPosition, Quaternion::FromEuler(pose.StandRotation), pose.StandScale});
	if (auto* limbs = model.FindInChildren<Animator>())
		limbs->IsUnscaled = true;
	SetLayerOfAll(model, Layers::Current().Find(LayerName::Player));
	// The old model goes last, so if creating the new one throws, the stand still holds the old
	// one. On the first call there is none to destroy.
	if (_object)
		_object->Destroy();
	_object = model;
	return animator.Skin();
}

void StandModel::HideDanger() const
{
	if (auto* danger = _object->FindInChildren<DangerIndicator>())
		danger->SetActive(false);
}

} // namespace rooftop
