/*
 * Takes an effect from its pool and sets it up on a skin: first the mesh that its particles use as
 * their shape, then the parent, the scale, the position and the rotation. The anchor is the bone
 * named by the preset, and the body is the wearer's transform, or the skin's own if no unit wears
 * it.
 */
#include "game/units/animator/EffectOnUnit.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/assets/Assets.h"
#include "engine/physics/CharacterController.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/rendering/ParticleSystem.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "studio/effects/EffectPreset.h"

namespace rooftop {

namespace {

constexpr std::string_view rootBone = "Root"; // lies in the ground, so effects stand a little above it

SkinnedMeshRenderer* FindMesh(const UnitSkin& skin, const EffectPreset& preset)
{
	// The unit's own mesh takes precedence over a mesh found by name. Null leaves the shapes of
	// the particles as they are.
	if (preset.UseUnitMesh)
		return skin.SelectedSkin();
	if (preset.UseCustomMesh && !preset.CustomMeshName.empty())
		for (SkinnedMeshRenderer* mesh : skin.Transform()->FindAllInChildren<SkinnedMeshRenderer>())
			if (mesh->Object().Name() == preset.CustomMeshName)
				return mesh;
	return nullptr;
}

SceneObject& FindAnchor(const UnitSkin& skin, const EffectPreset& preset)
{
	// A name in NonHumanoidBone takes the place of the human bone, so Bone counts only while that
	// name is empty.
	const bool isHuman = preset.NonHumanoidBone.empty();
	if (SceneObject* bone = isHuman ? skin.GetBone(preset.Bone) : skin.GetBone(preset.NonHumanoidBone))
		return *bone;
	// A preset may have no name among the assets, for instance when it is a field of a component.
	// The message then names its effect.
	const std::string_view name = Assets::Current().NameOf(&preset);
	throw InvalidOperationException(Format("Can't find bone {0} for {1} effect",
		isHuman ? NameOf(preset.Bone) : std::string_view(preset.NonHumanoidBone), name.empty() ? preset.Effect.View() : name));
}

void Place(SceneObject& effect, const EffectPreset& preset, const SceneObject& anchor, const IUnit* wearer)
{
	Vector3 above;
	// The wearer's skin width is the height above the ground, with 0.04 standing in for it on a
	// skin without a unit.
	if (preset.NonHumanoidBone == rootBone)
		above = Vector3::Up * (wearer ? wearer->Body().CharacterController().SkinWidth : 0.04f);
	if (preset.UseLocalParameters)
		effect.SetLocalPosition(above);
	else
		effect.SetPosition(anchor.Position() + above);

	// The relative and the local case set the position anew, while the other two add the offset to
	// the one set above. In the last case the offset turns with the body, so an offset to the
	// front stays in front of the unit.
	if (!preset.AttachToBoneTranslation || !wearer)
		effect.SetPosition(preset.IsRelativeOffset ? anchor.World().ToOuter(preset.Offset) : effect.Position() + preset.Offset);
	else if (preset.UseLocalParameters)
		effect.SetLocalPosition(preset.Offset);
	else
		effect.SetPosition(effect.Position() + wearer->Body().Transform().Rotation() * preset.Offset);
}

void Turn(SceneObject& effect, const EffectPreset& preset, const SceneObject& anchor, const SceneObject& body)
{
	if (!preset.BoneRotation)
		effect.SetRotation(body.Rotation());
	else if (preset.UseLocalParameters)
		effect.SetLocalRotation(Quaternion::Identity);
	else
		effect.SetRotation(anchor.Rotation());
	// Multiplied on the right, so the preset's angles turn the effect about its own axes, after
	// the rotation chosen above.
	effect.SetLocalRotation(effect.LocalRotation() * Quaternion::FromEuler(preset.Rotation));
}

} // namespace

EffectPoolableElement* PlayEffectOn(const UnitSkin& skin, const EffectPreset& preset, EffectsPoolsManger& effects)
{
	const IUnit* wearer = skin.Wearer();
	return effects.RetrieveElement<EffectPoolableElement>(preset.Effect, [&](EffectPoolableElement& element) {
		SceneObject& effect = element.Object();
		if (SkinnedMeshRenderer* mesh = FindMesh(skin, preset))
			effect.ForAll<ParticleSystem>([&](ParticleSystem& particles) { particles.Shape = *mesh; });

		SceneObject& anchor = FindAnchor(skin, preset);
		SceneObject& body = wearer ? wearer->Body().Transform() : *skin.Transform();
		// Must come before Place and Turn, whose local values count from the parent. Following the
		// bone's rotation wins over following the body, and with neither the effect stays where it
		// was put.
		effect.SetParent(preset.AttachToBoneRotation ? &anchor : preset.AttachToBoneTranslation ? &body : nullptr);
		element.Lifetime = preset.Lifetime;
		element.UseRealTime = preset.UseRealtime;
		if (preset.SetScale)
			effect.SetLocalScale(preset.Scale);
		Place(effect, preset, anchor, wearer);
		Turn(effect, preset, anchor, body);
	});
}

} // namespace rooftop
