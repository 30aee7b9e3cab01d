/*
 * Shows the index titles as one multi-line label and turns the height of a touch on it into a
 * title's index, which goes to the callback.
 */
#include "Platform/Scrolling/Tables/TableIndexBar.h"

#include "Platform/Controls/UILabel.h"

TableIndexBar::TableIndexBar(const QStringList &titles, std::function<void(int)> chosen)
    : titles_(titles), chosen_(std::move(chosen)), letters_(std::make_shared<UILabel>())
{
    letters_->setText(titles.join(u'\n'));
    letters_->setNumberOfLines(0);
    letters_->setTextAlignment(TextAlignment::Center);
    addSubview(letters_);
    setAccessibilityLabel(titles.join(QStringLiteral(", ")));
}

void TableIndexBar::setColor(const QColor &color)
{
    letters_->setTextColor(color.isValid() ? color : tintColor());
}

void TableIndexBar::layoutSubviews()
{
    constexpr double largest = 11, lineHeight = 1.3; // lineHeight is relative to the font size
    // Shares the height among the titles: 20 titles in 200 points get a font of 200 / 20 / 1.3 =
    // 7.7, while 5 titles would get 30.8 and are held to 11.
    letters_->setFont(UIFont::systemFont(std::min(largest, bounds().height() / double(titles_.size()) / lineHeight),
                                         UIFontWeight::Semibold));
    const double height = letters_->sizeThatFits(bounds().size()).height();
    letters_->setFrame({0, (bounds().height() - height) / 2, bounds().width(), height});
}

bool TableIndexBar::beginTracking(UITouch &touch)
{
    // No title has the index -1, so a new touch is reported even on the title where the last one
    // ended.
    touched_ = -1;
    return continueTracking(touch);
}

bool TableIndexBar::continueTracking(UITouch &touch)
{
    const double part = touch.locationIn(letters_.get()).y() / letters_->bounds().height();
    // A touch above or below the letters counts as the first or last title.
    const int index = std::clamp(int(part * double(titles_.size())), 0, int(titles_.size()) - 1);
    if (std::exchange(touched_, index) != index)
        chosen_(index);
    return true;
}
