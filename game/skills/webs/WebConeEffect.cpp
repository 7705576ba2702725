/*
 * Shows one moment of the cone's growth or its end: the caller says how far along it is, and the
 * animation's curve turns that into a blend of two keys. Nothing here keeps time.
 */
#include "game/skills/webs/WebConeEffect.h"

#include "engine/rendering/Renderer.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(WebConeAnimationKeyData, Scale, Color)
DESCRIBE(WebConeAnimationData, Key1, Key2, Curve)
DESCRIBE_DERIVED(WebConeEffect, Component, ConeHeight, AnimationDuration, SpawnAnimation, DestroyAnimation, ConeMesh)

void WebConeEffect::SetPosition(const Vector3& position, const Vector3& lookDirection)
{
	Object().Place(position, Quaternion::Look(lookDirection));
}

void WebConeEffect::Spawn(float part)
{
	Object().SetActive(true);
	Show(SpawnAnimation, part);
}

void WebConeEffect::Despawn(float part) { Show(DestroyAnimation, part); }

void WebConeEffect::Show(const WebConeAnimationData& animation, float part)
{
	static const ShaderProperty TintColor("_TintColor");
	// Clamped, so that a curve that overshoots can't go past either key. A blend of 0.25 between
	// scales 1 and 3 gives 1.5.
	const float blend = Clamp01(animation.Curve.Evaluate(part));
	Object().SetLocalScale(Mix(animation.Key1.Scale, animation.Key2.Scale, blend));
	if (ConeMesh)
		ConeMesh->OwnMaterial().Colors[TintColor] = Mix(animation.Key1.Color, animation.Key2.Color, blend);
}

} // namespace rooftop
