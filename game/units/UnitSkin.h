#pragma once

#include "base/events/Property.h"
#include "base/ids/CharacterSkinId.h"
#include "base/records/Map.h"
#include "engine/scene/SceneObject.h"
#include "game/units/UnitHighlight.h"

#include <memory>
#include <span>
#include <string_view>
#include <vector>

namespace rooftop {

class Animator;
class AvatarElementContainer;
class DangerIndicator;
class EffectPoolableElement;
class EffectsPoolsManger;
class IUnit;
class Renderer;
class SkinnedMeshRenderer;
enum class AvatarMeshElement;
enum class HumanBone;
enum class RestoreHealthMethod;
struct EffectPreset;
struct PoolableElementId;
template<class T> struct SkinnedPreset;

// What a unit looks like, its bones, and what is shown on it. One that nobody has set up is empty: it finds nothing and shows
// nothing. So a unit without a skin can be asked all the same.
class UnitSkin
{
public:
	SceneObject* Transform() const { return _object.Get(); } // null without a skin

	// The unit that wears the skin; null on a stand. To be called only once the skin has a parent.
	IUnit* Wearer() const;

	// False for a stiff thing, such as a turret. That only shows effects which `CreateAndPlayEffect` puts on it.
	bool HasLimbs() const { return static_cast<bool>(_limbs); }

	// A component beside its animator, such as the `IWingsSuit` of whoever glides.
	template<class Part>
	Part* Find() const { return _object ? _object->Find<Part>() : nullptr; }

	// --- Variants and meshes

	// With an index below 0, the template stays as it is.
	void SelectSkin(int skinIndex, bool hasSkinnedVfx, rooftop::CharacterSkinId characterSkinId);
	int SkinIndex() const { return _skinIndex; }
	rooftop::CharacterSkinId CharacterSkinId() const { return _characterSkinId; }
	SkinnedMeshRenderer* SelectedSkin() const;
	std::span<const Ref<SkinnedMeshRenderer>> SelectedSkinMeshes() const { return _selectedSkinMeshes; } // all levels of detail
	std::span<const Ref<Renderer>> ActiveRenderers() const { return _activeRenderers; }
	const Property<bool>& Invisible() const { return _invisible; }

	// Parts of the skin that aren't always seen, such as a glider.
	void SetElementEnabled(AvatarMeshElement element, bool isEnabled);
	AvatarElementContainer* GetElementContainer(AvatarMeshElement element) const;

	// --- Bones

	SceneObject* GetBone(HumanBone bone) const;
	SceneObject* GetBone(std::string_view path) const;
	Vector3 FootPosition() const;
	Vector3 BodyPosition() const; // of the upper chest

	// --- Effects. They come from pools and go back by themselves. Null if there is no such effect.

	SceneObject* CreateEffect(const EffectPreset& preset); // the caller has to place it
	EffectPoolableElement* CreateAndPlayEffect(const EffectPreset& preset);
	void PlaySkinnedEffect(const SkinnedPreset<std::shared_ptr<const EffectPreset>>& preset);
	void ShowEffect(PoolableElementId effect, const Vector3& position);
	void ShowHitEffect(PoolableElementId effect);
	void ShowHitEffect(PoolableElementId effect, HumanBone bone);
	void ShowRestoreHealthEffect(RestoreHealthMethod method);
	void ShowDustEffectLand();

	UnitHighlight& Highlight() { return _highlight; }

	// The icons over a hero's head, which show how soon he will be hit.
	rooftop::DangerIndicator* DangerIndicator() const { return _danger.Get(); }
	void SetThreat(float amount);

protected:
	// The objects of each variant, by its index: in full, and in two levels of fewer details.
	List<Ref<SceneObject>> SkinVariants = Empty;
	List<Ref<SceneObject>> SkinLOD1Variants = Empty;
	List<Ref<SceneObject>> SkinLOD2Variants = Empty;
	Map<HumanBone, Ref<SceneObject>> BonesMap = Empty; // bones that the animator doesn't find by itself
	List<Owned<AvatarElementContainer>> ElementContainers = Empty;

	void SetUp(SceneObject& object, EffectsPoolsManger& effects);
	void SetUpLimbs(Animator& limbs); // also sets up what only skins with limbs have
	void CollectRenderers();
	void SetInvisible(bool isInvisible);

	std::vector<Ref<Renderer>> _activeRenderers;
	Property<bool> _invisible;

private:
	void SelectVariant(const List<Ref<SceneObject>>& variants, int skinIndex);

	Ref<SceneObject> _object;
	Ref<Animator> _limbs;
	EffectsPoolsManger* _effects = nullptr;
	mutable Ref<IUnit> _wearer;
	int _skinIndex = -1;
	rooftop::CharacterSkinId _characterSkinId;
	bool _hasSkinnedEffects = false;
	mutable Ref<SkinnedMeshRenderer> _selectedSkin;
	std::vector<Ref<SkinnedMeshRenderer>> _selectedSkinMeshes;
	UnitHighlight _highlight;
	Ref<rooftop::DangerIndicator> _danger;
};

} // namespace rooftop
