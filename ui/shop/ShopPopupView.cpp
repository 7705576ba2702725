/*
 * Runs the shop window with its categories and the buttons that lead to them. Show fills _entries
 * and starts a countdown of frames; when Update has finished it, the layout is measured and a
 * category asked for through SelectCategory is scrolled to. From then on FollowScroll lights the
 * button that matches the scroll position. WhenDisabled drops the entries, so the next opening
 * builds them anew.
 */
#include "ui/shop/ShopPopupView.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/canvas/Rectangle.h"
#include "engine/canvas/ScrollView.h"
#include "engine/scene/Scenes.h"
#include "ui/effects/ScrollRectExtensions.h"
#include "ui/shop/ShopCategoryButton.h"

namespace rooftop {

DESCRIBE_DERIVED(ShopPopupView, ViewBase, CategoryChangeOffset, CategoryButton, RootForButtons, Categories, EmptyRect,
	Scroll, Cash, BackBtn)

void ShopPopupView::OnBind()
{
	OnClick(*BackBtn, ViewModel()->Back);
	WhileBound(Scroll->OnValueChanged.Subscribe([this](Vector2 position) { FollowScroll(position.x); }));
}

void ShopPopupView::Show(const CompleteAction& onComplete)
{
	// A second call while the shop is open would add the buttons again.
	if (Object().IsActiveInHierarchy())
		return;
	Categories.Show({ViewModel()->Categories.begin(), ViewModel()->Categories.end()});
	for (int i = 0; i < Categories.Count(); ++i)
		if (Categories[i].Object().IsActive())
			AddButton(Categories[i]);
	EmptyRect->Object().SetSiblingIndex(Categories->ChildCount());
	_framesLeft = FramesToSettle;
	WindowBase::Show(onComplete);
}

void ShopPopupView::AddButton(ShopCategoryView& category)
{
	SceneObject& made = Scenes::Current().Instantiate(CategoryButton->Object(), {.Parent = RootForButtons.Get()});
	ShopCategoryButton& button = *made.Find<ShopCategoryButton>();
	button.Build(category.ViewModel()->LocalizedCategoryNameKey, category.ViewModel()->Icon);
	const std::size_t index = _entries.size();
	// The listener keeps an index, not a reference, because push_back may move the entries. The
	// index stays right, since entries are only added until WhenDisabled drops them all.
	button.Button->AddListener([this, index] { GoTo(_entries[index]); });
	_entries.push_back({category.ViewModel()->CategoryName, button, category});
}

void ShopPopupView::Hide(const CompleteAction& onComplete)
{
	Scroll->SetPosition({});
	WindowBase::Hide(onComplete);
}

void ShopPopupView::WhenDisabled()
{
	for (const Entry& entry : std::exchange(_entries, {}))
		if (entry.Button)
			entry.Button->Object().Destroy();
	Categories.Clear();
	_wanted = {};
}

void ShopPopupView::SelectCategory(const ShopCategoryName& category)
{
	_wanted = category;
	_framesLeft = FramesToSettle;
}

void ShopPopupView::Update()
{
	// Set to 4, the counter reaches 0 on the fourth call, which goes on below; after that, calls
	// return at once.
	if (_framesLeft == 0 || --_framesLeft > 0)
		return;
	FindPositions();
	const ShopCategoryName wanted = std::exchange(_wanted, {});
	if (wanted.IsMissing() || _entries.empty())
		return;
	const auto found = std::ranges::find(_entries, wanted, &Entry::Name);
	if (found == _entries.end())
		throw InvalidOperationException(Format("The shop shows no category {0}.", wanted));
	GoTo(*found);
}

void ShopPopupView::FindPositions()
{
	EmptyRect->SetWidth(Scroll->Object().Find<Rectangle>()->Size().x / 2);
	for (Entry& entry : _entries)
		entry.Position = ScrollRectExtensions::GetScrollPositionTo(*Scroll, *entry.View->Object().Find<Rectangle>()).x;
	if (_entries.size() == 1)
		Highlight(&_entries[0]);
}

void ShopPopupView::GoTo(const Entry& entry)
{
	ScrollRectExtensions::ScrollPositionTo(*Scroll, *entry.View->Object().Find<Rectangle>());
	Highlight(&entry);
}

// Entries are compared by address, so shown must point into _entries; a copy would leave every
// button unlit.
void ShopPopupView::Highlight(const Entry* shown)
{
	for (const Entry& entry : _entries)
		entry.Button->Highlight(&entry == shown);
}

// Lights up the button of the last category that has come near enough.
void ShopPopupView::FollowScroll(float position)
{
	// Until FindPositions has run, new entries all stand at 0 and the last button would light up.
	if (_entries.empty() || _framesLeft > 0)
		return;
	std::size_t reached = 0;
	// The test expects positions that fall from one category to the next. With entries at 0, -300
	// and -700 and an offset of 60, a position of -250 gives a limit of -310: -300 is reached and
	// -700 isn't, so the second button lights up.
	while (reached + 1 < _entries.size()
		&& _entries[reached + 1].Position >= position - static_cast<float>(CategoryChangeOffset))
		++reached;
	Highlight(&_entries[reached]);
}

} // namespace rooftop
