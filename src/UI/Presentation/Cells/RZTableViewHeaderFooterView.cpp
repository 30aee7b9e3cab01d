/*
 * Gives both labels of a section header empty text and the light body font, on construction and
 * again before each reuse.
 */
#include "UI/Presentation/Cells/RZTableViewHeaderFooterView.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZTableViewHeaderFooterView::RZTableViewHeaderFooterView(const QString &reuseIdentifier)
    : RZTableViewHeaderFooterViewBase(reuseIdentifier)
{
    // A new header thus starts in the same state as a reused one.
    RZTableViewHeaderFooterView::prepareForReuse();
}

void RZTableViewHeaderFooterView::prepareForReuse()
{
    for (const auto &label : {textLabel(), detailTextLabel()}) {
        label->setText({});
        label->setFont(resvanaBodyLight());
    }
}
