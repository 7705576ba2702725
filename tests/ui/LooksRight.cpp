/*
 * Looks for visible flaws in windows by laying them out for several screens and languages and
 * measuring the result. FindFaultsOfLook changes the global screen and language, lets the layout
 * settle, and sends a new Inspection down each window for every combination. The Inspection notes
 * the pixels of texts and buttons and compares each with those noted before. Screen and language
 * are put back at the end. LongestText supplies the hardest text of a kind, which tests can put
 * into a window before they inspect it.
 */
#include "tests/ui/LooksRight.h"

#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Layout.h"
#include "engine/canvas/Rectangle.h"
#include "engine/canvas/ScrollView.h"
#include "engine/localisation/Localization.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/SceneObject.h"
#include "studio/canvas/SafeArea.h"

#include <algorithm>
#include <fstream>
#include <map>
#include <set>

namespace rooftop {

namespace {

// The names serve both as languages to switch to and as names of the files in
// content/localisation.
constexpr const char* Languages[] = {"English", "French", "Indonesian", "Portuguese", "Russian", "Spanish"};

struct Seen
{
	const SceneObject* Object;
	Rect Area; // pixels
	bool IsButton;
};

// Turns two opposite corners into pixels and takes the difference as the size, so scaling by the
// canvas is included. This fits rectangles that aren't rotated.
Rect PixelsOf(const Rectangle& rectangle)
{
	const Rect area = rectangle.Area();
	const Vector2 corner = rectangle.ToScreen({area.x, area.y});
	const Vector2 other = rectangle.ToScreen({area.x + area.width, area.y + area.height});
	return {corner.x, corner.y, other.x - corner.x, other.y - corner.y};
}

// Climbs from the object to the root. An object counts as below itself, and the pointer is null if
// the other one was never met.
bool IsBelow(const SceneObject* object, const SceneObject& other)
{
	while (object && object != &other)
		object = object->Parent();
	return object;
}

bool Overlap(const Rect& left, const Rect& right)
{
	// Two pixels of contact are forgiven. Areas from 0 to 100 and from 99 to 200 don't overlap, as
	// 100 isn't more than 101. Both axes must overlap.
	constexpr float tolerance = 2;
	return left.x + left.width > right.x + tolerance && right.x + right.width > left.x + tolerance
		&& left.y + left.height > right.y + tolerance && right.y + right.height > left.y + tolerance;
}

// Holds what one walk has found for one screen and language. It keeps pointers to the objects, so
// they must outlive it.
class Inspection
{
public:
	explicit Inspection(std::string where) : _where(std::move(where)) {}

	// What a scroll view hides isn't there.
	void Look(const SceneObject& object, const Rect* window = nullptr)
	{
		// The object's own flag is enough below the window, since the walk never enters a hidden
		// parent. What stands above the window isn't asked.
		if (!object.IsActive())
			return;
		if (const auto* group = object.Find<CanvasGroup>(); group && group->Opacity == 0)
			return;
		if (const auto* label = object.Find<Label>(); label && !label->Text.empty())
		{
			// Compares the letters that fit with all letters of the text. A text that is cut off
			// is still noted, so its overlaps are found too.
			if (const int count = label->CountLettersInSight(); count < CountLetters(label->Letters()))
				Add(object, Format("shows only {0} letters of \"{1}\"", count, label->Letters()));
			Note(object, false, window);
		}
		// A button counts if it can be pressed and has a visible graphic on the same object. An
		// object with a label and a button is noted twice, once of each kind.
		if (const auto* button = object.Find<Button>(); button && button->IsInteractable && IsVisible(object))
			Note(object, true, window);
		// The children of a scroll view are cut to its own area, which replaces that of a scroll
		// view further out. The pointer to this local stays valid, as it is used during the calls
		// below only.
		const Rect own = object.Find<ScrollView>() ? PixelsOf(*object.Find<Rectangle>()) : Rect();
		for (const SceneObject& child : object.Children())
			Look(child, object.Find<ScrollView>() ? &own : window);
	}

	// A set, so the same words about the same object are kept once.
	std::set<std::string> Faults;

private:
	static bool IsVisible(const SceneObject& object)
	{
		const auto* graphic = object.Find<Graphic>();
		return graphic && graphic->Color.a > 0;
	}

	void Add(const SceneObject& object, const std::string& fault)
	{
		Faults.insert(Format("{0} {1} ({2})", object.Path(), fault, _where));
	}

	void Note(const SceneObject& object, bool isButton, const Rect* window)
	{
		Rect area = PixelsOf(*object.Find<Rectangle>());
		// Areas in a scroll view are cut to its window and not checked against the screen: from
		// 250 to 400 in a window that ends at 300 leaves 250 to 300. Others must lie in the safe
		// area, give or take a pixel.
		const Rect screen = Screen::Current().SafeArea();
		if (window)
		{
			const float right = std::min(area.x + area.width, window->x + window->width);
			const float top = std::min(area.y + area.height, window->y + window->height);
			area.x = std::max(area.x, window->x);
			area.y = std::max(area.y, window->y);
			area.width = right - area.x;
			area.height = top - area.y;
		}
		else if (area.x < screen.x - 1 || area.y < screen.y - 1 || area.x + area.width > screen.x + screen.width + 1
				|| area.y + area.height > screen.y + screen.height + 1)
			Add(object, "lies outside the screen");
		// Texts are compared with texts and buttons with buttons, so a label on its button is no
		// fault. The walk notes a parent before its children, so it is enough to ask whether the
		// new object is below the older one.
		for (const Seen& other : _seen)
			if (other.IsButton == isButton && Overlap(other.Area, area) && !IsBelow(&object, *other.Object))
				Add(object, "lies over " + other.Object->Path());
		_seen.push_back({&object, area, isButton});
	}

	std::string _where;
	std::vector<Seen> _seen;
};

// Read once, with the longest ones that were asked for.
Localization::Texts& TextsOf(const std::string& language)
{
	// References into a map stay valid when other languages are added. What LongestText puts in
	// stays as well, so later calls hand over earlier results too.
	static std::map<std::string, Localization::Texts> read;
	Localization::Texts& texts = read[language];
	if (texts.IsEmpty())
	{
		const std::string file = "content/localisation/" + language + ".json";
		std::ifstream stream(file);
		ContentReader().Read(file, std::string(std::istreambuf_iterator<char>(stream), {}), texts);
	}
	return texts;
}

// Adapts the canvases and safe areas to the screen size that was just set. Those above the window
// matter as well, since they decide how much room it gets.
void FollowScreen(const SceneObject* window)
{
	for (const SceneObject* above = window; above; above = above->Parent())
	{
		if (Canvas* canvas = above->Find<Canvas>())
			canvas->FollowScreen();
		if (SafeArea* area = above->Find<SafeArea>())
			area->WhenCreated();
	}
	for (SafeArea* area : window->FindAllInChildren<SafeArea>())
		area->WhenCreated();
}

} // namespace

std::vector<std::string> FindFaultsOfLook(const SceneObject& window)
{
	return FindFaultsOfLook({&window});
}

std::vector<std::string> FindFaultsOfLook(const std::vector<const SceneObject*>& windows)
{
	Screen& screen = Screen::Current();
	// A copy, since the loop overwrites the current screen itself.
	const Screen own = screen;
	const std::string spoken = Localization::Current().CurrentLanguage();
	std::vector<std::string> faults;
	// Three shapes and six languages make 18 walks. A fault names its screen and language, so one
	// that occurs in all of them is listed 18 times.
	for (const auto& [w, h] : {std::pair(2400, 1080), std::pair(1280, 720), std::pair(1024, 768)})
		for (const char* language : Languages)
		{
			screen.Width = w;
			screen.Height = h;
			screen.Covered = w == 2400 ? Edges{.Left = 100, .Right = 100} : Edges(); // long phones have notches
			std::ranges::for_each(windows, FollowScreen);
			Localization::Current().SetCurrentLanguage(language);
			// Size and language both move things, so the layout settles after both and before
			// anything is measured.
			Layouts::Current().Settle();
			Inspection inspection(Format("{0} x {1}, {2}", w, h, language));
			for (const SceneObject* window : windows)
				inspection.Look(*window);
			faults.insert(faults.end(), inspection.Faults.begin(), inspection.Faults.end());
		}
	screen = own;
	Localization::Current().SetCurrentLanguage(spoken);
	std::ranges::for_each(windows, FollowScreen);
	return faults;
}

LocalizationId LongestText(std::string_view kind)
{
	const LocalizationId longest(kind);
	const std::string_view begin = kind.substr(0, kind.find('*'));
	const std::string_view end = kind.substr(kind.rfind('*') + 1);
	const auto isOfKind = [&](std::string_view term) {
		return term.starts_with(begin) && term.ends_with(end)
			&& std::ranges::count(term, '/') == std::ranges::count(kind, '/');
	};
	for (const char* language : Languages)
	{
		Localization::Texts& texts = TextsOf(language);
		std::string text;
		for (const auto& [term, words] : texts)
			if (isOfKind(term.View()) && CountLetters(words) > CountLetters(text))
				text = words;
		// The pattern itself becomes the term of the longest text. It fits its own pattern, so a
		// second call may find this entry again, with the same result. If nothing fits, the text
		// is empty.
		texts[longest] = text;
		Localization::Current().SetTexts(language, texts);
	}
	return longest;
}

} // namespace rooftop
