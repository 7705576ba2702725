#pragma once

namespace rooftop {

class ITutorialObjects;
class IWindowModelsFactory;
class TutorialTargetObjectView;
struct TutorialStep;

// Finds what a lesson points at. Parts that exist once have registered; a hero's button, a skill or a reward is looked up on its
// screen.
class TutorialTargets
{
public:
	TutorialTargets(const ITutorialObjects& objects, IWindowModelsFactory& windows) : _objects(objects), _windows(windows) {}

	TutorialTargetObjectView* Find(const TutorialStep& step) const; // null if it isn't there

private:
	const ITutorialObjects& _objects;
	IWindowModelsFactory& _windows;
};

} // namespace rooftop
