#pragma once

#include "Platform/Text/AttributedString.h"
#include "Platform/Views/UIView.h"

// Stacks views from the top, each at its own distance from the previous one, and is as tall as they are.
class DetailsColumn : public UIView
{
public:
    static constexpr double margin = 20, lineGap = 6, sectionGap = 25;

    void add(const std::shared_ptr<UIView> &view, double gap = lineGap, double sideMargin = margin);
    void addSeparator(double gap = lineGap);
    // A bold caption with its value at the trailing edge.
    void addRow(const QString &caption, const AttributedString &value);
    // Call it after the last view.
    void finish(double bottomMargin);

private:
    LayoutYAnchor nextTop_ = top();
};
