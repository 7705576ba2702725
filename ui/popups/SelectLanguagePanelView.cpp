/*
 * Describes the panel's one field, the list that holds the language buttons.
 */
#include "ui/popups/SelectLanguagePanelView.h"

namespace rooftop {

DESCRIBE_DERIVED(SelectLanguagePanelView, ViewBase, ListParent)

} // namespace rooftop
