/*
 * Arranges the collected pictures in a grid and writes as many numbered PNG files as they need.
 * save() cuts the list into portions that fit on one sheet, and draw() paints one portion with the
 * names above the pictures. Without pictures no file is written.
 */
#include "ContactSheets/ContactSheet.h"

#include <QDir>
#include <QFileInfo>
#include <QPainter>

static constexpr int sheetWidth = 2400, gap = 12, nameHeight = 30;

QStringList ContactSheet::save(const QString &pathWithoutSuffix) const
{
    QDir().mkpath(QFileInfo(pathWithoutSuffix).path());
    // Six columns give three rows and thus 18 screens. The maximum keeps one row for a single
    // column, where half would round down to none.
    const size_t screensOnSheet = size_t(columns_) * std::max(1, columns_ / 2);
    QStringList paths;
    for (size_t first = 0; first < screens_.size(); first += screensOnSheet) {
        const std::span screens = std::span(screens_).subspan(first);
        paths << QStringLiteral("%1 %2.png").arg(pathWithoutSuffix).arg(paths.size() + 1);
        draw(screens.first(std::min(screens.size(), screensOnSheet))).save(paths.back());
    }
    return paths;
}

QImage ContactSheet::draw(std::span<const Screen> screens) const
{
    const int width = sheetWidth / columns_ - gap;
    // The first picture sets the proportions of all cells, and others are stretched to fit. The
    // portion must not be empty, which the loop in save() ensures.
    const QSize screen = screens.front().picture.size();
    const int height = width * screen.height() / screen.width();
    // Rounds up: 7 screens in 6 columns need (7 + 5) / 6 = 2 rows.
    const int rows = (int(screens.size()) + columns_ - 1) / columns_;
    QImage sheet(sheetWidth, rows * (nameHeight + height + gap), QImage::Format_RGB32);
    sheet.fill(Qt::lightGray);

    QPainter painter(&sheet);
    painter.setFont(QFont(QStringLiteral("Inter"), 18));
    for (int i = 0; i < int(screens.size()); ++i) {
        // With 6 columns a picture is 2400 / 6 - 12 = 388 wide. Screen 7 then lands in column 1 of
        // row 1, at x = 400 + 6.
        const QPoint corner(i % columns_ * (width + gap) + gap / 2, i / columns_ * (nameHeight + height + gap));
        painter.drawText(QRect(corner, QSize(width, nameHeight)), Qt::AlignVCenter, screens[i].name);
        painter.drawImage(QRect(corner + QPoint(0, nameHeight), QSize(width, height)),
                          screens[i].picture.scaled(width, height, Qt::IgnoreAspectRatio, Qt::SmoothTransformation));
    }
    return sheet;
}
