#pragma once

#include "Platform/Views/UIView.h"

// The property's important information in an outlined box. Text in <strong> is bold.
class RZResvanaConfirmationImportantInformationView : public UIView
{
public:
    explicit RZResvanaConfirmationImportantInformationView(const QString &information);
};
