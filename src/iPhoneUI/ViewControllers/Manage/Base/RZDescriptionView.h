#pragma once

#include "UI/Presentation/Cells/RZResizableTableHeaderView.h"

class UILabel;

// An explanation above a table, as tall as its text.
class RZDescriptionView : public RZResizableTableHeaderView
{
public:
    explicit RZDescriptionView(const UIEdgeInsets &padding = {15, 15, 15, 15});

    void setDescriptionText(const QString &text, const QString &boldPart = {});

private:
    const std::shared_ptr<UILabel> descriptionLabel_;
};
