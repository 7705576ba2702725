/*
 * Keeps the scene object of a unit's look and answers questions about it: which variant and meshes
 * are shown, where its bones are, who wears it. `SetUp` has to come before `SetUpLimbs`; without
 * an object, bones are null and positions zero. Effects are taken from pools, and most ways to
 * show one do nothing on a skin without limbs. Invisibility works on a list of renderers, which
 * `CollectRenderers` has to fill anew when parts of the skin change.
 */
#include "game/units/UnitSkin.h"

#include "base/Log.h"
#include "base/text/Format.h"
#include "engine/animation/Animator.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/rendering/OutlineHighlight.h"
#include "game/city/SpawnerConstants.h"
#include "game/units/AvatarElementContainer.h"
#include "game/units/IUnit.h"
#include "game/units/RestoreHealthMethod.h"
#include "game/units/animator/DangerIndicator.h"
#include "game/units/animator/EffectOnUnit.h"
#include "metagame/config/Lookup.h"
#include "studio/effects/EffectPreset.h"
#include "studio/effects/SkinnedPreset.h"
#include "studio/pools/PoolsManager.h"
#include "studio/pools/ProgressivePoolObject.h"

namespace rooftop {

void UnitSkin::SetUp(SceneObject& object, EffectsPoolsManger& effects)
{
	_object = object;
	_effects = &effects;
}

// Looks up the highlight and the danger icons through `_object`, so `SetUp` must have run.
void UnitSkin::SetUpLimbs(Animator& limbs)
{
	_limbs = limbs;
	_highlight = UnitHighlight(_object->Find<OutlineHighlight>());
	_danger = _object->FindInChildren<rooftop::DangerIndicator>();
}

// Searches upward from the skin once and keeps what it finds. A skin moved to another parent later
// would still name its first wearer.
IUnit* UnitSkin::Wearer() const
{
	if (!_wearer.IsSet() && _object)
		_wearer = _object->FindInParents<IUnit>();
	return _wearer.Get();
}

void UnitSkin::SetThreat(float amount)
{
	if (_danger)
		_danger->SetThreat(amount);
}

// --- Variants and meshes

void UnitSkin::SelectSkin(int skinIndex, bool hasSkinnedVfx, rooftop::CharacterSkinId characterSkinId)
{
	_skinIndex = skinIndex;
	_characterSkinId = characterSkinId;
	_hasSkinnedEffects = hasSkinnedVfx;
	// The index, the skin's id and the effects flag are stored even so, and `PlaySkinnedEffect`
	// goes by them.
	if (skinIndex < 0)
		return;
	_selectedSkinMeshes.clear();
	SelectVariant(SkinVariants, skinIndex);
	// Taken before the lesser levels of detail add their meshes, so that it is the one in full
	// detail. If there is none, `SelectedSkin` searches the children later.
	_selectedSkin = _selectedSkinMeshes.empty() ? Ref<SkinnedMeshRenderer>() : _selectedSkinMeshes.front();
	SelectVariant(SkinLOD1Variants, skinIndex);
	SelectVariant(SkinLOD2Variants, skinIndex);
}

// With three variants and index 1, objects 0 and 2 go off and 1 goes on. An index past the end
// turns all of them off and adds no mesh.
void UnitSkin::SelectVariant(const List<Ref<SceneObject>>& variants, int skinIndex)
{
	for (int i = 0; i < variants.Count(); ++i)
	{
		if (!variants[i])
			continue;
		variants[i]->SetActive(i == skinIndex);
		if (auto* mesh = i == skinIndex ? variants[i]->Find<SkinnedMeshRenderer>() : nullptr)
			_selectedSkinMeshes.emplace_back(*mesh);
	}
}

SkinnedMeshRenderer* UnitSkin::SelectedSkin() const
{
	if (!_selectedSkin && _object)
		_selectedSkin = _object->FindInChildren<SkinnedMeshRenderer>();
	return _selectedSkin.Get();
}

void UnitSkin::CollectRenderers()
{
	_activeRenderers.clear();
	for (Renderer* renderer : _object->FindAllInChildren<Renderer>())
	{
		if (!renderer->Object().IsActiveInHierarchy())
			continue;
		_activeRenderers.emplace_back(*renderer);
		// `SetInvisible` does nothing when the value stays the same, so renderers that join an
		// invisible skin, such as those of a new weapon, have to be hidden here.
		if (_invisible.Value())
			renderer->SetEnabled(false);
	}
}

void UnitSkin::SetInvisible(bool isInvisible)
{
	if (isInvisible == _invisible.Value())
		return;
	_invisible.Set(isInvisible);
	// The list dates from the last `CollectRenderers`, so a renderer in it may be gone by now.
	for (const Ref<Renderer>& renderer : _activeRenderers)
		if (renderer)
			renderer->SetEnabled(!isInvisible);
}

void UnitSkin::SetElementEnabled(AvatarMeshElement element, bool isEnabled)
{
	// Switches each container of this type, whereas `GetElementContainer` returns just the first.
	for (const Owned<AvatarElementContainer>& container : ElementContainers)
		if (container && container->Type == element)
			container->Enable(isEnabled);
}

AvatarElementContainer* UnitSkin::GetElementContainer(AvatarMeshElement element) const
{
	return FindFirst(ElementContainers, &AvatarElementContainer::Type, element);
}

// --- Bones

// A stiff skin returns its own object for a bone that it lacks, so that effects still appear on it.
SceneObject* UnitSkin::GetBone(HumanBone bone) const
{
	if (!_object)
		return nullptr;
	// The animator is asked first; `BonesMap` only fills its gaps.
	if (SceneObject* found = _limbs ? _limbs->FindBone(bone) : nullptr)
		return found;
	const Ref<SceneObject>* mapped = BonesMap.Find(bone);
	// A skin with limbs returns null for a bone that neither source knows, without a log entry, so
	// callers have to check.
	if (HasLimbs() || (mapped && *mapped))
		return mapped ? mapped->Get() : nullptr;
	Log::Current().Write(LogType::Error, Format("Unhandled bone ({0})", bone), _object->Path());
	return _object.Get();
}

SceneObject* UnitSkin::GetBone(std::string_view path) const { return _object ? _object->FindChild(path) : nullptr; }

Vector3 UnitSkin::FootPosition() const
{
	// The height grows with the object's own scale: 0.13 above its position at a scale of 1, 0.26
	// at 2.
	return _object ? _object->Position() + Vector3::Up * (0.13f * _object->LocalScale().y) : Vector3::Zero;
}

Vector3 UnitSkin::BodyPosition() const
{
	const SceneObject* chest = GetBone(HumanBone::UpperChest);
	// Without a chest bone the object's own position stands in.
	return chest ? chest->Position() : _object ? _object->Position() : Vector3::Zero;
}

// --- Effects

SceneObject* UnitSkin::CreateEffect(const EffectPreset& preset)
{
	if (!HasLimbs())
		return nullptr;
	// Pool elements are used again, so the lifetime is written at each retrieval and none is left
	// from an earlier effect.
	auto* effect = _effects->RetrieveElement<EffectPoolableElement>(
		preset.Effect, [&](EffectPoolableElement& element) { element.Lifetime = preset.Lifetime; });
	return effect ? &effect->Object() : nullptr;
}

EffectPoolableElement* UnitSkin::CreateAndPlayEffect(const EffectPreset& preset)
{
	return _object ? PlayEffectOn(*this, preset, *_effects) : nullptr;
}

void UnitSkin::PlaySkinnedEffect(const SkinnedEffectPreset& preset)
{
	// The chosen preset may be null, and then nothing plays.
	const auto& chosen = _hasSkinnedEffects ? preset.GetPreset(_characterSkinId) : preset.DefaultPreset;
	if (chosen && HasLimbs())
		CreateAndPlayEffect(*chosen);
}

// The effect is placed before it can be seen.
void UnitSkin::ShowEffect(PoolableElementId effect, const Vector3& position)
{
	if (PoolsManager* pools = HasLimbs() ? PoolsManager::Instance().Get() : nullptr)
		pools->RetrieveElement<ProgressivePoolObject>(
			effect, [&](ProgressivePoolObject& element) { element.Object().SetPosition(position); });
}

void UnitSkin::ShowHitEffect(PoolableElementId effect)
{
	if (HasLimbs())
		_effects->RetrieveElement<EffectPoolableElement>(effect, [this](EffectPoolableElement& element) {
			// Hangs on no parent, so it stays where the hit was while the unit moves on.
			element.Object().SetParent(nullptr);
			element.Object().SetPosition(BodyPosition());
		});
}

void UnitSkin::ShowHitEffect(PoolableElementId effect, HumanBone bone)
{
	if (HasLimbs())
		_effects->RetrieveElement<EffectPoolableElement>(effect, [&](EffectPoolableElement& element) {
			// Hangs on the bone and moves with it. If the bone is missing, the parent is null, as
			// in the overload without a bone.
			element.Object().SetParent(GetBone(bone));
			element.Object().SetPosition(BodyPosition());
		});
}

// Health restored in other ways shows no effect.
void UnitSkin::ShowRestoreHealthEffect(RestoreHealthMethod method)
{
	if (method == RestoreHealthMethod::Vampirism)
		ShowEffect(PoolableElementId(SpawnerConstants::VampirismEffect), BodyPosition());
	else if (method == RestoreHealthMethod::PickUp)
		ShowEffect(PoolableElementId(SpawnerConstants::HealthEffect), BodyPosition());
}

void UnitSkin::ShowDustEffectLand() { ShowEffect(PoolableElementId(SpawnerConstants::DustLandEffect), FootPosition()); }

} // namespace rooftop
