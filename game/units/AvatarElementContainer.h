#pragma once

#include "base/Ref.h"
#include "base/records/Describe.h"
#include "game/units/AvatarMeshElement.h"

namespace rooftop {

class Renderer;
struct ShaderProperty;

// The renderers of one part of a skin that isn't always seen, such as the web around it.
class AvatarElementContainer
{
public:
	List<Ref<Renderer>> Elements = Empty;
	AvatarMeshElement Type = AvatarMeshElement::None;

	void Enable(bool enable) const;
	void SetMaterialFloat(const ShaderProperty& name, float value) const;

	DESCRIBED(AvatarElementContainer)
};

} // namespace rooftop
