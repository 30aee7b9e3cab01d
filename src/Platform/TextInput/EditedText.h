#pragma once

#include "Platform/Text/AttributedString.h"
#include "Platform/TextInput/TextRange.h"

#include <vector>

// A text while it is being written: what is selected in it, and the way back.
class EditedText
{
public:
    const AttributedString &text() const { return text_; }
    const QString &string() const { return text_.string(); }
    // Another text; nothing leads back to the one before.
    void setText(const AttributedString &text);
    // The same characters, looking otherwise.
    void changeAttributes(const std::function<void(TextAttributes &)> &change);

    TextRange selection() const { return TextRange::between(anchor_, cursor_); }
    // Where the selection began, and where it goes on.
    qsizetype anchor() const { return anchor_; }
    qsizetype cursor() const { return cursor_; }
    void select(qsizetype anchor, qsizetype cursor);

    // The cursor then stands behind what was put in.
    void replace(const TextRange &range, const AttributedString &replacement);
    bool undo();
    bool redo();

private:
    struct Step
    {
        qsizetype start;
        AttributedString removed, inserted;
        qsizetype anchor, cursor; // before

        bool coalesce(const Step &next);
    };
    void put(qsizetype start, qsizetype length, const AttributedString &text);

    AttributedString text_;
    qsizetype anchor_ = 0, cursor_ = 0;
    std::vector<Step> done_, undone_;
    bool isWriting_ = false; // the last step may still grow
};
