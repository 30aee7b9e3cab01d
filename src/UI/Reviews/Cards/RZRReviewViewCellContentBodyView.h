#pragma once

#include "Platform/Controls/UILabel.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

// The words of a review.
struct ReviewTexts
{
    QString title;
    QString positiveComment, negativeComment;
    QString commentsPlaceholder; // if not empty, it replaces the comments
};

// A review's title above its negative and its positive comment, each behind a glyph.
class RZRReviewViewCellContentBodyView : public FrameLayoutView
{
public:
    explicit RZRReviewViewCellContentBodyView(bool minimalStyle);

    void setTexts(const ReviewTexts &texts);

private:
    struct Comment
    {
        std::shared_ptr<UILabel> icon, label;

        void show(const QString &text, const QString &spokenText) const;
    };

    Comment makeComment(QChar glyph, const QColor &color) const;
    QSizeF arrange(const FrameLayout &layout) const override;

    const bool minimalStyle_;
    const std::shared_ptr<UILabel> titleLabel_, quotationLabel_, commentsPlaceholderLabel_;
    const Comment negative_, positive_;
};
