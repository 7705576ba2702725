/*
 * Draws the skills of one hero or gadget as cells joined by lines, and opens or closes the panel
 * with the details of a skill. A redraw empties the tree, looks up the owner's places, puts the
 * cells there and only then draws the lines, since a line takes its ends from the cells. The
 * details go through `SkillsAnimatedView` when there is one, whose events then switch the panel;
 * otherwise the panel switches at once.
 */
#include "ui/heroes/SkillTreeView.h"

#include "base/Errors.h"
#include "base/maths/Maths.h"
#include "base/text/Format.h"
#include "engine/assets/ContentRule.h"
#include "engine/canvas/Rectangle.h"
#include "engine/scene/Scenes.h"
#include "ui/heroes/SkillDetailsView.h"
#include "ui/heroes/SkillsAnimatedView.h"

namespace rooftop {

DESCRIBE(SkillTreeAnchor, SkillOwnerId, SkillAnchors, BackGround, DrawLinks)
DESCRIBE_DERIVED(SkillTreeView, ViewBase, Root, LinksRoot, SkillDetails, SkillLink, LinkWidth, EnableOnShow,
	DisableOnShow, SkillTreeAnchors, SkillsBackGround, (SkillsAnimatedView, Optional), BackButton, BigBackButton)
RULE(SkillTreeView, SkillLink, Needed())

void SkillTreeView::WhenCreated()
{
	if (!SkillsAnimatedView)
		return;
	// The panel is turned on at the start of closing too, so that it can be seen while it fades;
	// the end of the animation turns it off.
	_start = SkillsAnimatedView->OnAnimationStart.Subscribe([this] { ShowDetailsPanel(true, true); });
	_complete = SkillsAnimatedView->OnAnimationComplete.Subscribe([this](bool opens) { ShowDetailsPanel(opens, opens); });
}

void SkillTreeView::OnBind()
{
	BindChild(*SkillDetails, ViewModel()->SkillDetailsViewModel);
	OnClick(*BackButton, ViewModel()->HideSkillDetails);
	OnClick(*BigBackButton, ViewModel()->HideSkillDetails);
}

void SkillTreeView::UpdateSkillTree(const std::string& owner)
{
	Clear();
	// An owner without skills needs no entry in `SkillTreeAnchors`; leaving here keeps
	// `FindAnchor` from throwing.
	if (ViewModel()->Skills.empty())
		return;
	const SkillTreeAnchor& anchor = FindAnchor(owner);
	PlaceSkills(anchor);
	if (anchor.DrawLinks)
		DrawLinks();
	SkillsBackGround->SetEnabled(!anchor.BackGround.IsMissingOrEmpty());
	SkillsBackGround->Sprite = anchor.BackGround;
}

void SkillTreeView::Clear()
{
	Root.Clear();
	for (const Ref<SceneObject>& link : std::exchange(_links, {}))
		if (link)
			link->Destroy();
}

const SkillTreeAnchor& SkillTreeView::FindAnchor(const std::string& owner) const
{
	const auto found = std::ranges::find(SkillTreeAnchors, owner, &SkillTreeAnchor::SkillOwnerId);
	if (found == SkillTreeAnchors.end())
		throw InvalidOperationException(Format("Nobody says where the skills of {0} stand.", owner));
	return *found;
}

// `place` runs on across the tiers: tiers of 1, 2 and 2 skills take places 0, then 1 and 2, then 3
// and 4. It is also the index of the new cell in `Root`, so `Root` must be empty at the start.
void SkillTreeView::PlaceSkills(const SkillTreeAnchor& anchor)
{
	int place = 0;
	for (const auto& tier : ViewModel()->Skills)
	{
		if (tier.empty())
			throw InvalidOperationException("Tier must have at least 1 skill");
		for (const auto& skill : tier)
		{
			if (place == anchor.SkillAnchors.Count())
				throw InvalidOperationException(Format("There are more skills than places in the tree of {0}.",
					anchor.SkillOwnerId));
			Root.Add(skill);
			Rectangle& cell = *Root[place].Object().Find<Rectangle>();
			const Vector2 position = anchor.SkillAnchors[place++];
			// With anchors and pivot in the middle, a place is the offset of the cell's centre
			// from the parent's centre.
			cell.SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
			cell.SetPivot({0.5f, 0.5f});
			cell.Object().SetLocalScale(Vector3::One);
			cell.SetPosition(position);
		}
	}
}

void SkillTreeView::DrawLinks()
{
	for (const auto& tier : ViewModel()->Skills)
		for (const auto& skill : tier)
			for (const SkillId& child : skill->ChildrenSkills)
			{
				// A child that has no cell in this tree gets no line.
				SkillView* start = FindCell(skill->SkillId.Value());
				const SkillView* end = FindCell(child);
				if (start && end)
					DrawLink(*start, *end);
			}
}

SkillView* SkillTreeView::FindCell(const SkillId& skill) const
{
	for (int i = 0; i < Root.Count(); ++i)
		if (Root[i].ViewModel()->SkillId.Value() == skill)
			return &Root[i];
	return nullptr;
}

// The line hangs by its left end on the parent's centre and turns about it. From (0, 0) to (30,
// 40) it is 50 long and turned by about 53 degrees. `LinksRoot` must coincide with `Root`, as
// positions are taken over unchanged.
void SkillTreeView::DrawLink(SkillView& parent, const SkillView& child)
{
	Image& link = const_cast<Image&>(Scenes::Current().Instantiate(*SkillLink, {.Parent = LinksRoot.Get()}));
	_links.push_back(link.Object());
	parent.AddSkillLink(link);

	const Vector2 start = parent.Object().Find<Rectangle>()->Position();
	const Vector2 way = child.Object().Find<Rectangle>()->Position() - start;
	Rectangle& line = link.Area();
	line.SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
	line.SetPivot({0, 0.5f});
	line.SetSizeDelta({std::sqrt(way.SquaredLength()), LinkWidth});
	line.SetPosition(start);
	link.Object().SetLocalRotation(Quaternion::FromEuler({0, 0, Atan2(way.y, way.x) * DegreesPerRadian}));
}

void SkillTreeView::OpenDetails(bool opens)
{
	SetShown(EnableOnShow, opens);
	SetShown(DisableOnShow, !opens);
	if (SkillsAnimatedView)
		SkillsAnimatedView->PlayAnimation(opens);
	else
		ShowDetailsPanel(opens, opens);
}

void SkillTreeView::ShowDetailsPanel(bool isShown, bool isVisible)
{
	SkillDetails->Root->SetActive(isShown);
	if (isVisible)
		SkillDetails->MakeVisible();
	else
		SkillDetails->MakeInvisible();
}

} // namespace rooftop
