#pragma once

#include "Platform/Controls/UIButton.h"

class Hotel;
class UILabel;

std::shared_ptr<UIButton> makePropertyPostButton(const QString &title);
// The property's stars or, without any, its type in that colour.
std::shared_ptr<UILabel> makeStarsOrType(const Hotel &hotel, const QColor &typeColor);
// Marks an area for input.
void addThinFrame(UIView &view);
