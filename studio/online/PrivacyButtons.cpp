/*
 * Hooks the legal pages to their buttons at the start; without data the buttons do nothing.
 */
#include "studio/online/PrivacyButtons.h"

#include "engine/phone/IDevice.h"

namespace rooftop {

DESCRIBE_DERIVED(PrivacyButtons, Component, Data, Privacy, Terms)

void PrivacyButtons::WhenStarted()
{
	if (!Data)
		return;
	// The address is read at the click, not now.
	for (const Ref<Button>& button : Privacy)
		button->AddListener([data = Data] { IDevice::Current().Open(data->privacyUrl); });
	for (const Ref<Button>& button : Terms)
		button->AddListener([data = Data] { IDevice::Current().Open(data->termsUrl); });
}

} // namespace rooftop
