#pragma once

#include "Platform/Views/UIStackView.h"

// Common layout helpers.

// Adds subviews that are positioned by constraints.
void addConstrainedSubviews(UIView &view, const std::vector<std::shared_ptr<UIView>> &subviews);
// Adds a subview pinned to the edges, with optional margins. `left` is the leading edge.
LayoutConstraints addFillingSubview(UIView &view, const std::shared_ptr<UIView> &subview,
                                    const UIEdgeInsets &margins = {});
// A new view that contains only this one, with margins around it.
std::shared_ptr<UIView> withMargins(const std::shared_ptr<UIView> &view, const UIEdgeInsets &margins);

std::shared_ptr<UIStackView> rowOf(std::vector<std::shared_ptr<UIView>> views, double spacing = 0,
                                   UIStackViewAlignment alignment = UIStackViewAlignment::Fill);
std::shared_ptr<UIStackView> columnOf(std::vector<std::shared_ptr<UIView>> views, double spacing = 0,
                                      UIStackViewAlignment alignment = UIStackViewAlignment::Fill);
void removeArrangedSubviews(UIStackView &stack);
// In a row, the other views stretch or shrink instead of this one.
void keepNaturalWidth(UIView &view);
