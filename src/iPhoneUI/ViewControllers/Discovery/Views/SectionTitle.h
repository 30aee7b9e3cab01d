#pragma once

#include <QString>

#include <memory>

class UILabel;

// The heading above a part of a discovery screen.
std::shared_ptr<UILabel> sectionTitle(const QString &text);
