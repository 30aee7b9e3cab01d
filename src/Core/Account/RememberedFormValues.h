#pragma once

#include <QVariant>

// What was last entered in the reservation forms, by field name. Signing out forgets all of it.

// Empty unless a text is stored.
QString rememberedFormText(const QString &fieldName);
void rememberFormValue(const QVariant &value, const QString &fieldName);
void forgetFormValues();
