#pragma once

#include "UI/Presentation/Cells/RZTableViewHeaderFooterViewBase.h"

// The usual header of a section, in the brand's light type.
class RZTableViewHeaderFooterView : public RZTableViewHeaderFooterViewBase
{
public:
    explicit RZTableViewHeaderFooterView(const QString &reuseIdentifier = {});

    void prepareForReuse() override;
};
