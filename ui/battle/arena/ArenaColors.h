#pragma once

#include "base/Ref.h"
#include "base/records/List.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"

namespace rooftop {

// What the popups between two missions paint in the arena's own colours.
struct ArenaColors
{
	List<Ref<Image>> ArenaColorImages;
	List<Ref<Label>> ArenaColorTexts;
	List<Ref<Image>> BackgroundColorImages;

	void SetArenaColor(const Color& color) { Paint(ArenaColorImages, color), Paint(ArenaColorTexts, color); }
	void SetBackgroundColor(const Color& color) { Paint(BackgroundColorImages, color); }

	DESCRIBED(ArenaColors)

private:
	template<class Part>
	static void Paint(const List<Ref<Part>>& parts, const Color& color)
	{
		for (const Ref<Part>& part : parts)
			part->Color = color;
	}
};

} // namespace rooftop
