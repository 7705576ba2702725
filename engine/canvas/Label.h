#pragma once

#include "base/text/TextAnchor.h"
#include "engine/canvas/Graphic.h"
#include "engine/canvas/RichText.h"

#include <optional>
#include <string>

namespace rooftop {

// A text on the canvas, perhaps with tags.
class Label : public Graphic
{
public:
	std::string Text;
	float FontSize = 36;
	TextAnchor Alignment = TextAnchor::MiddleCenter;
	List<rooftop::Color> Corners; // four make a gradient, from the upper left one clockwise

	// What a text does that is too long for its rectangle: goes on in the next line, or shrinks down to this size. 0 is
	// its own.
	bool Wraps = false;
	float MinFontSize = 0;

	// Asks for no memory once the label has held a number of that length.
	void SetNumber(int number);

	// What a player reads.
	std::string Letters() const { return ReadRichText(Text).Letters; }

	// The space that the letters take in one line, by the same width for each: nothing is drawn here.
	Vector2 PreferredSize() const;

	// How many of the letters have room, from the first on.
	int CountLettersInSight() const;

	// The id of the link at a point of the screen; none where there is no link.
	std::optional<std::string> FindLink(Vector2 pixels) const;

	DESCRIBED(Label)

private:
	mutable std::string _countedText; // layouts ask for its size in every frame
	mutable int _letterCount = 0;
};

inline void Fill(Label& label, const std::string& text) { label.Text = text; }
inline void Fill(Ref<Label>& label, const std::string& text) { label->Text = text; }
inline void Fill(Ref<Label>& label, int number) { label->SetNumber(number); }

} // namespace rooftop
