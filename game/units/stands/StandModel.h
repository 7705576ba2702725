#pragma once

#include "base/Ref.h"

namespace rooftop {

class IUnitAnimatorFactory;
class SceneObject;
class UnitSkin;
struct CharacterSkinId;
struct Skin;
struct UnitPreset;

// The living hero on a stand, who moves during a pause, too.
class StandModel
{
public:
	// Puts another hero in the place of the one before.
	const UnitSkin& Replace(IUnitAnimatorFactory& animators, const UnitPreset& preset, const Skin& skin,
		const CharacterSkinId& skinId, SceneObject& root, int moveStyle);

	// Hides the icons of danger over his head, since nobody threatens him in a menu.
	void HideDanger() const;

	SceneObject& Object() const { return *_object; }

private:
	Ref<SceneObject> _object;
};

} // namespace rooftop
