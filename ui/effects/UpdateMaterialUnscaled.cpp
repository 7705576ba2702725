/*
 * Writes the scaled real time into one shader property of each listed image's own material in
 * every update, passing over missing images.
 */
#include "ui/effects/UpdateMaterialUnscaled.h"

#include "engine/canvas/Image.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/Material.h"

namespace rooftop {

DESCRIBE_DERIVED(UpdateMaterialUnscaled, Component, PropertyName, AdditionalMultiplier, Images)

void UpdateMaterialUnscaled::Update()
{
	auto time = static_cast<float>(FrameLoop::Current().Time().RealTime() * AdditionalMultiplier);
	for (const Ref<Image>& image : Images)
		if (image)
			image->OwnMaterial().Floats[PropertyName] = time;
}

} // namespace rooftop
