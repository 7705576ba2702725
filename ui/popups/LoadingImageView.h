#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class Image;
struct BuildSpritesConfig;

// Shows the picture that this build of the game has for loading.
class LoadingImageView : public Component
{
public:
	Ref<rooftop::Image> Image;

	void Construct(const BuildSpritesConfig& sprites) { _sprites = &sprites; }
	void WhenEnabled() override;

	DESCRIBED(LoadingImageView)

private:
	const BuildSpritesConfig* _sprites = nullptr;
};

} // namespace rooftop
