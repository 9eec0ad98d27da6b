/*
 * Shows copies that move, frame, reorder or mask pixels, each as one exhibit with a library call
 * at its heart. The exhibits share no state: each reads src and fills the dst that it is handed,
 * or puts a new Picture in its place when the shape changes. What an exhibit leaves unwritten in
 * dst keeps the grey of a new Picture.
 */
#include "gallery.h"

static const Room room("Copies and borders",
                       {
                           {"Copy of one channel",
                            [](const Picture& src, Picture& dst) {
                                // Both pointers stand on channel 0, so the other two channels of
                                // dst keep their 128.
                                tzoiCopy_8u_C3CR(src, src.step, dst, dst.step, dst.size);
                            }},
                           {"CopyReplicateBorder",
                            [](const Picture& src, Picture& dst) {
                                // The part without 40 columns and 30 rows on each side: 240 x 180
                                // leaves 160 x 120. With a border of 40 and 30 the result is
                                // exactly as large as dst again. The picture must be larger than
                                // 80 x 60.
                                const TzoExtent inner{src.size.width - 80, src.size.height - 60};
                                tzoiCopyReplicateBorder_8u_C3R(src + 30 * src.step + 3 * 40, src.step, inner,
                                                               dst, dst.step, dst.size, 30, 40);
                            }},
                           {"CopyConstBorder",
                            [](const Picture& src, Picture& dst) {
                                const TzoExtent inner{src.size.width - 80, src.size.height - 60};
                                const Tzo8u frame[] = {200, 80, 40};
                                tzoiCopyConstBorder_8u_C3R(src + 30 * src.step + 3 * 40, src.step, inner, dst,
                                                           dst.step, dst.size, 30, 40, frame);
                            }},
                           {"SwapChannels 2, 0, 1",
                            [](const Picture& src, Picture& dst) {
                                const int order[] = {2, 0, 1};
                                tzoiSwapChannels_8u_C3R(src, src.step, dst, dst.step, dst.size, order);
                            }},
                           {"Transpose",
                            [](const Picture& src, Picture& dst) {
                                // Width and height change places, so dst needs new memory with a
                                // step of its own. The size passed below is still that of the
                                // source.
                                dst = Picture({src.size.height, src.size.width});
                                tzoiTranspose_8u_C3R(src, src.step, dst, dst.step, src.size);
                            }},
                           {"Set with a mask",
                            [](const Picture& src, Picture& dst) {
                                dst = Picture(src.size);
                                tzoiCopy_8u_C3R(src, src.step, dst, dst.step, dst.size);
                                Picture mask(src.size, 1);
                                for (int y = 0; y < mask.size.height; ++y)
                                    for (int x = 0; x < mask.size.width; ++x) {
                                        const int dx = x - mask.size.width / 2, dy = y - mask.size.height / 2;
                                        // 1 outside a circle of radius 70 around the middle, 0
                                        // inside and on it: 70 * 70 + 0 is not greater than 4900.
                                        // Set then paints where the mask is not 0, so the picture
                                        // survives within the circle.
                                        mask[y * mask.step + x] = dx * dx + dy * dy > 70 * 70;
                                    }
                                const Tzo8u paper[] = {250, 250, 250};
                                tzoiSet_8u_C3MR(paper, dst, dst.step, dst.size, mask, mask.step);
                            }},
                       });
