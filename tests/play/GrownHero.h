#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/GadgetId.h"
#include "tests/play/StreetHero.h"

#include <vector>

namespace rooftop {

class SkillInputView;

// The hero has all that he can ever buy. A test begins in the heroes' screen, where he puts on what he wants.
class GrownHero : public StreetHero
{
protected:
	explicit GrownHero(std::string_view hero);

	void PutOnGadgets();
	void ReturnToTheFight();

	// Null for a family that has no button now.
	static SkillInputView* FindButton(std::string_view family);

	// Does nothing if there is no such button.
	void PressFamily(std::string_view family, int held, int frames);

	SceneObject& AddBarrel(const Vector3& place);

private:
	const CharacterId _id;
	const std::vector<GadgetId> _gadgets;
};

} // namespace rooftop
