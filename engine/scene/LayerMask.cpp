/*
 * Turns layer masks into the words that documents hold and back, by the names in the current
 * `Layers`. A full mask is a single word and an empty one is empty text; both directions meet in
 * the word form at the end.
 */
#include "engine/scene/LayerMask.h"

#include "base/Errors.h"
#include "engine/scene/Layers.h"

namespace rooftop {

namespace {

constexpr std::string_view EverythingWord = "Everything";

void Write(LayerMask mask, std::string& text)
{
	if (mask == LayerMask::Everything)
		return void(text += EverythingWord);
	const Layers& layers = Layers::Current();
	// Empty before the first name, so that a comma stands only between names.
	std::string_view separator;
	for (int number = 0; number < layers.Count(); ++number)
	{
		const Layer layer = static_cast<Layer>(number);
		if (!mask.Has(layer))
			continue;
		text.append(separator).append(layers.NameOf(layer));
		separator = ", ";
	}
}

LayerMask Read(std::string_view text)
{
	if (text == EverythingWord)
		return LayerMask::Everything;
	LayerMask mask;
	while (!text.empty())
	{
		const std::string_view name = text.substr(0, text.find(", "));
		mask = mask | Layers::Current().Find(name);
		// Takes the name and its separator, but no more than is left: "Environment, stage" loses
		// 13 characters, then the last 5.
		text.remove_prefix(std::min(name.size() + 2, text.size()));
	}
	return mask;
}

constexpr WordForm MaskForm{
	[](const void* mask, std::string& text) {
		Write(*static_cast<const LayerMask*>(mask), text);
		return true;
	},
	[](void* mask, std::string_view text) {
		// Whoever reads a document gets an unknown name as an error of format, with the same
		// message.
		try
		{
			*static_cast<LayerMask*>(mask) = Read(text);
		}
		catch (const KeyNotFoundException& error)
		{
			throw FormatException(error.what());
		}
	}};

} // namespace

constinit const Description ValueDescription<LayerMask>::Info = DescribeWord<LayerMask>("layers", MaskForm);

} // namespace rooftop
