#pragma once

#include "engine/rendering/ShaderProperty.h"
#include "engine/scene/Component.h"

namespace rooftop {

class Image;

// Tells the materials of images the real time, so that they move while the game is paused.
class UpdateMaterialUnscaled : public Component
{
public:
	ShaderProperty PropertyName;
	float AdditionalMultiplier = 1;
	List<Ref<Image>> Images = Empty;

	void Update() override;

	DESCRIBED(UpdateMaterialUnscaled)
};

} // namespace rooftop
