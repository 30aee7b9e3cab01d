/*
 * Builds a pressable row from two stacked labels and a chevron painted by hand. Pressing changes
 * only the background, while the chevron follows the layout direction.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/CatalogueRow.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QPainter>

CatalogueRow::CatalogueRow(const QString &title, const QString &summary) : title_(title)
{
    const auto texts = columnOf({CatalogueSheet::label(title, resvanaSystemSeventeen(), resvanaGrayColor01()),
                                 CatalogueSheet::label(summary, resvanaBody(), resvanaGrayColor())},
                                2);
    // Lets touches reach the row itself instead of stopping at the labels.
    texts->setUserInteractionEnabled(false);
    addFillingSubview(*this, texts, {12, 16, 12, 36});
}

void CatalogueRow::stateChanged()
{
    setBackgroundColor(isHighlighted() ? resvanaGrayColor05() : QColor(Qt::transparent));
}

void CatalogueRow::drawRect(QPainter &painter, const QRectF &rect)
{
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(QPen(resvanaGrayColor(), 2, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    // The tails lie inward of the tip. With a width of 320, the tip is at 302 and the tails at
    // 296; right to left, they are at 18 and 24, so the chevron points left.
    const double depth = isRightToLeft() ? 6 : -6;
    const QPointF tip(isRightToLeft() ? 18 : rect.width() - 18, rect.height() / 2);
    painter.drawPolyline(QPolygonF{tip + QPointF(depth, -6), tip, tip + QPointF(depth, 6)});
}
