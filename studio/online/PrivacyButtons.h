#pragma once

#include "engine/canvas/Button.h"
#include "studio/online/ServiceData.h"

namespace rooftop {

// Leads buttons to the legal pages.
class PrivacyButtons : public Component
{
public:
	std::shared_ptr<const ServiceData> Data;
	List<Ref<Button>> Privacy;
	List<Ref<Button>> Terms;

	void WhenStarted() override;

	DESCRIBED(PrivacyButtons)
};

} // namespace rooftop
