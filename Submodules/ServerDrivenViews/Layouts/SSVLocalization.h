#pragma once

#include <QString>

class UIView;

// Whether the text has the form of a translation tag, such as "no_mail_title".
bool isTranslatableString(const QString &text);

// Replaces the tags in the texts of a view tree by the component's translations, or else the application's. Views
// remember their tags, so it can be repeated after a language change. Texts in an icon font are left alone, and nested
// components translate themselves.
void localizeText(UIView &view, const QString &componentName);
