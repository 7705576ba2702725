/*
 * Switches the objects of a group of renderers on or off, or writes one float into each renderer's
 * own material. References that are empty or whose renderer has gone are skipped.
 */
#include "game/units/AvatarElementContainer.h"

#include "engine/rendering/Renderer.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE(AvatarElementContainer, Elements, Type)

void AvatarElementContainer::Enable(bool enable) const
{
	for (const Ref<Renderer>& element : Elements)
		if (element)
			element->Object().SetActive(enable);
}

void AvatarElementContainer::SetMaterialFloat(const ShaderProperty& name, float value) const
{
	for (const Ref<Renderer>& element : Elements)
		if (element)
			element->OwnMaterial().Floats[name] = value;
}

} // namespace rooftop
