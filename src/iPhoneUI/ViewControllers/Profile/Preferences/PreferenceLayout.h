#pragma once

#include "Platform/Views/Arrangement.h"
#include "ServerDrivenViews/Bindings/SSVBindings.h"

// What the shipped layouts of the preference views have in common: a title and an explanation above the controls.

// The title's tag is set in "titleFont" and "titleColor", the explanation in "detailFont" and "detailColor". Without a
// tag, the explanation is bound to "detail".
std::shared_ptr<UIView> makePreferenceLayout(const QString &title, const QString &detail,
                                             std::vector<std::shared_ptr<UIView>> controls);
void bindPreferenceStyles(SSVBindingsDictionary &objects);
