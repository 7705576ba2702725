#pragma once

#include "base/maths/Vector2.h"
#include "engine/canvas/Image.h"
#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/heroes/SkillTreeViewModel.h"
#include "ui/heroes/SkillView.h"

namespace rooftop {

class SkillDetailsView;
class SkillsAnimatedView;

// Where the skills of one hero or gadget stand, row by row.
struct SkillTreeAnchor
{
	std::string SkillOwnerId;
	List<Vector2> SkillAnchors;
	SpriteAssetId BackGround;   // may be missing
	bool DrawLinks = true;

	DESCRIBED(SkillTreeAnchor)
};

class SkillTreeView : public View<SkillTreeView, SkillTreeViewModel>
{
public:
	ViewList<SkillView> Root;
	Ref<SceneObject> LinksRoot;                        // stands where the root does
	Ref<SkillDetailsView> SkillDetails;
	std::shared_ptr<const Image> SkillLink;            // template of a line from a skill to one that it unlocks
	float LinkWidth = 0;
	List<Ref<SceneObject>> EnableOnShow = Empty;       // with the details
	List<Ref<SceneObject>> DisableOnShow = Empty;
	List<SkillTreeAnchor> SkillTreeAnchors = Empty;
	Ref<Image> SkillsBackGround;
	Ref<rooftop::SkillsAnimatedView> SkillsAnimatedView; // may be missing
	Ref<Button> BackButton;
	Ref<Button> BigBackButton;

	void UpdateSkillTree(const std::string& owner);
	void ShowSkillDetails() { OpenDetails(true); }
	void HideSkillDetails() { OpenDetails(false); }

	void WhenCreated() override;
	void WhenDisabled() override { HideSkillDetails(); }

	DESCRIBED(SkillTreeView)

protected:
	void OnBind() override;

private:
	const SkillTreeAnchor& FindAnchor(const std::string& owner) const;
	void Clear();
	void PlaceSkills(const SkillTreeAnchor& anchor);
	void DrawLinks();
	void DrawLink(SkillView& parent, const SkillView& child);
	SkillView* FindCell(const SkillId& skill) const;
	void OpenDetails(bool opens);
	void ShowDetailsPanel(bool isShown, bool isVisible);

	std::vector<Ref<SceneObject>> _links;
	Subscription _start;
	Subscription _complete;
};

} // namespace rooftop
