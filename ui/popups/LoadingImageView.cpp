/*
 * Sets the build's loading picture whenever the component is enabled; without an image or before
 * Construct it does nothing.
 */
#include "ui/popups/LoadingImageView.h"

#include "base/container/Container.h"
#include "engine/canvas/Image.h"
#include "ui/popups/BuildSpritesConfig.h"

namespace rooftop {

DESCRIBE_DERIVED(LoadingImageView, Component, Image)

void LoadingImageView::WhenEnabled()
{
	if (Image && _sprites)
		Image->Sprite = _sprites->LoadingScreen;
}

} // namespace rooftop
