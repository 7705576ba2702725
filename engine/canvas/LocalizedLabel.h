#pragma once

#include "base/events/Subscription.h"
#include "engine/canvas/Label.h"
#include "engine/localisation/LocalizationParams.h"
#include "engine/localisation/LocalizedString.h"

namespace rooftop {

// Fills the label of its object with the translation of a term, and follows the language.
class LocalizedLabel : public Component
{
public:
	LocalizedString Term;

	// A missing term clears the label.
	void SetTerm(LocalizationId term);

	// The value shows with the next term; `Refresh` shows it at once.
	void SetParam(const std::string& name, std::string value) { _params.Set(name, std::move(value)); }
	void Refresh();

	void WhenEnabled() override;
	void WhenDisabled() override { _language.End(); }

	DESCRIBED(LocalizedLabel)

private:
	LocalizationParams _params;
	Subscription _language;
};

inline void Fill(Ref<LocalizedLabel>& label, const LocalizationId& term) { label->SetTerm(term); }

} // namespace rooftop
