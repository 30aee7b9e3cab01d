#pragma once

enum class TextAlignment { Left, Center, Right, Justified, Natural };
enum class LineBreakMode { WordWrapping, CharWrapping, Clipping, TruncatingHead, TruncatingTail, TruncatingMiddle };
enum class WritingDirection { Natural = -1, LeftToRight, RightToLeft };

// Distances are in points; a height of 0 means no limit.
struct ParagraphStyle
{
    TextAlignment alignment = TextAlignment::Natural;
    LineBreakMode lineBreakMode = LineBreakMode::WordWrapping;
    WritingDirection baseWritingDirection = WritingDirection::Natural;
    double lineSpacing = 0;
    double paragraphSpacing = 0;
    double paragraphSpacingBefore = 0;
    double lineHeightMultiple = 0;
    double minimumLineHeight = 0;
    double maximumLineHeight = 0;
    double firstLineHeadIndent = 0;
    double headIndent = 0;
    double tailIndent = 0; // from the trailing edge if <= 0, otherwise from the leading edge

    friend bool operator==(const ParagraphStyle &, const ParagraphStyle &) = default;
};
