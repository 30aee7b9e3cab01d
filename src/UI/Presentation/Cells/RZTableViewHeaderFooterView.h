#pragma once

#include "UI/Presentation/Cells/RZTableViewHeaderFooterViewBase.h"

// The standard section header, in the light brand font.
class RZTableViewHeaderFooterView : public RZTableViewHeaderFooterViewBase
{
public:
    explicit RZTableViewHeaderFooterView(const QString &reuseIdentifier = {});

    void prepareForReuse() override;
};
