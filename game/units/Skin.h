#pragma once

#include "base/records/Describe.h"

namespace rooftop {

class SceneObject;

// How a unit looks: the template of its skin, which has an `IUnitAnimator`, and a variant of it.
struct Skin
{
	std::shared_ptr<const SceneObject> Prefab;
	int SkinIndex = -1;         // below 0 the template stays as it is
	bool HasSkinnedVfx = false; // whether its effects differ from those of other skins

	DESCRIBED(Skin)
};

} // namespace rooftop
